import { Animation, Widget } from '#engine'
import { StartGiftView } from '#fight/ui/offers/StartGiftView'
import { Heading, VideoButton } from '#prefabs/kit'
import { idle } from '#prefabs/kit/Figure'
import { Lanterns, Rays } from '#prefabs/kit/Offer'
import { drake, rabbit } from '#prefabs/Loading/@welcome/Heroes'
import type { FigureRow } from '#render/clay/row'
import Dim from '../Parts/Dim'
import RelicCard from '../Parts/RelicCard'

const cat: FigureRow = {
  plan: 'beast',
  color: '#5E6FE0',
  belly: '#F2F4FF',
  muzzle: 'round',
  face: { eyes: 'big', eyeColor: '#FFB400', eyeSize: 0.85, eyeLift: 2, blush: '#FF9DC4' },
  headgear: [{ kind: 'ears', shape: 'cat', color: '#5E6FE0', inner: '#FFD84A' }],
}
const pets = [
  { look: drake, yaw: 20, paw: 'orange' },
  { look: cat, yaw: -8, paw: 'blue' },
  { look: rabbit, yaw: -20, paw: 'white' },
] as const

const LANDED = 0.25 // s until the scrolls hang in their places

/** One after another they climb up behind their scrolls. */
const climb = (i: number) => {
  const begin = LANDED + 0.1 * i
  return {
    length: begin + 0.3,
    tracks: {
      'Pet.y': [
        [0, -230],
        [begin, -230],
        [begin + 0.2, 14],
        [begin + 0.3, 0],
      ],
    },
  }
}
const grip = (i: number) => {
  const begin = LANDED + 0.1 * i + 0.15
  return {
    length: begin + 0.15,
    tracks: {
      '.opacity': [
        [0, 0],
        [begin, 0],
        [begin + 0.05, 255],
      ],
      '.y': [
        [0, 20],
        [begin, 20],
        [begin + 0.15, 0],
      ],
    },
  }
}

/** The pets have brought something along. */
export default (
  <node name="StartGiftView" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <StartGiftView />
    <node from={Dim} />
    <Rays y={47} />
    <Lanterns y={600} text="开局送礼" />
    <node name="Pets" y={137}>
      {pets.map(({ look, yaw }, i) => (
        <node x={244 * i - 244}>
          <Animation auto defaultClip="climb" clips={{ climb: climb(i) }} />
          <mesh name="Pet" scale={171} rotX={4}>
            <mesh rotY={yaw} shape={{ make: 'figure', rim: '#FFE7B0', ...look }} material="fighter">
              <Animation auto defaultClip="idle" clips={{ idle }} />
            </mesh>
          </mesh>
        </node>
      ))}
    </node>
    <node name="Relics" y={-15}>
      <node from={RelicCard} />
    </node>
    <node name="Paws" y={196}>
      {pets.map(({ paw }, i) => (
        <node x={244 * i - 244}>
          <node>
            <Animation auto defaultClip="grip" clips={{ grip: grip(i) }} />
            {[-62, 62].map(x => (
              <sprite x={x} w={42} h={38} frame={`Textures/Fight/UI/Sign/paw_${paw}`} />
            ))}
          </node>
        </node>
      ))}
    </node>
    <VideoButton name="AllButton" y={-325} w={360} h={116} size={54} id="start_all_relic" />
    <Heading y={-431} size={32} text="或者挑一件，免费带走" />
  </node>
)
