import { Animation, Button, Layout } from '#engine'
import { Heading } from '#prefabs/kit'

const W = 130
const H = 150
/** What the portrait fills, below the upper edge. */
const WINDOW = { y: 17, w: 114, h: 100 }
const STAR = 21

/** Only what can be used now glows. */
const glow = {
  length: 0.8,
  loop: true,
  tracks: {
    '.opacity': [
      [0, 255],
      [0.4, 128],
      [0.8, 255],
    ],
  },
}

/** A star that was just won turns once. */
const turn = {
  length: 0.5,
  tracks: {
    '.angle': [
      [0, 0],
      [0.5, -360],
    ],
  },
}

const Bar = ({ name, y, h, colour }: { name: string; y: number; h: number; colour: string }) => {
  const inside = { x: 3 - 110 / 2, anchorX: 0, w: 104, h: h - 6, slice: 5 }
  return (
    <sprite name={name} y={y} w={110} h={h} frame="Textures/UI/bar/track_thin" slice={7}>
      <sprite name="Reduce" {...inside} frame="Textures/UI/bar/lost_thin" />
      <sprite name="Bar" {...inside} frame={`Textures/UI/bar/${colour}_thin`} />
    </sprite>
  )
}

/** What is missing to the price darkens the portrait from above. */
const Mask = () => (
  <sprite name="Mask" {...WINDOW} scaleY={-1} frame="Textures/Fight/UI/Grid/dark" fillBy="y" fill={0} />
)

const Price = ({ name, text = '', size = 27 }: { name: string; text?: string; size?: number }) => (
  <sprite name={name} w={54} h={58} frame="Textures/UI/icon/cost">
    <Heading name="Value" on="blue" y={-5} size={size} text={text} />
  </sprite>
)

/** In the row below a fight: a hero, or the lord's skill. */
export default (
  <node name="Grid" w={W} h={H}>
    <Button zoom={0.94} />
    <sprite name="SkillOn" w={W + 24} h={H + 24} frame="Textures/Fight/UI/Grid/ready" active={false}>
      <Animation auto defaultClip="glow" clips={{ glow }} />
    </sprite>
    <node name="Hero" w={W} h={H}>
      <sprite name="Bg" w={W} h={H} frame="Textures/Fight/UI/Grid/blue" />
      <node name="Head" {...WINDOW}>
        <sprite name="Avatar" w={228} h={200} scale={0.5} />
      </node>
      <sprite name="Shadow" y={-13} w={114} h={40} />
      <Mask />
      <node name="Sockets" y={-27}>
        {[-2, -1, 0, 1, 2].map(i => (
          <sprite x={i * STAR} w={STAR + 1} h={STAR + 1} frame="Textures/UI/icon/no_star" />
        ))}
      </node>
      <node name="Stars" y={-27} w={5 * STAR} h={STAR}>
        <Layout type="row" />
        <node name="Star" w={STAR} h={STAR}>
          <sprite name="Icon" w={STAR + 1} h={STAR + 1} frame="Textures/UI/icon/star">
            <Animation defaultClip="turn" clips={{ turn }} />
            <sprite name="Lit" w={STAR + 9} h={STAR + 9} frame="Textures/UI/shine/twinkle" color="#FFF3A8" />
          </sprite>
        </node>
      </node>
      <node name="Bar">
        <Bar name="Hp" y={-42} h={15} colour="green" />
        <Bar name="Energy" y={-56} h={11} colour="gold" />
      </node>
    </node>
    <sprite name="Skill" w={W} h={H} frame="Textures/Fight/UI/Grid/skill" active={false}>
      <sprite name="Icon" y={17} w={84} h={84} />
      <Mask />
      <node name="Level" y={-47}>
        <Heading name="Value" size={27} />
      </node>
    </sprite>
    <node name="Cost" x={-50} y={61}>
      <Price name="Normal" />
      <Price name="Max" text="满" size={20} />
    </node>
  </node>
)
