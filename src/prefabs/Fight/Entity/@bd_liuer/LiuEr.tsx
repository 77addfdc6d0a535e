import { Animation } from '#engine'
import { Puffs, Strewn, track } from '#prefabs/kit/Effect'
import { Hero } from '#prefabs/kit/Figure'

/** The Six-Ears: a monkey who hears everything, and soon looks like somebody else. */
export default (
  <node name="LiuEr">
    <Animation
      clips={{
        liuerNormal: { length: 0.1, tracks: { 'Light.opacity': track([0, 0], [0.1, 0]) } },
        liuerLight: {
          length: 1,
          tracks: {
            'Light.opacity': track([0, 0], [0.5, 120], [0.7, 60], [1, 255]),
            'Light.scaleX': track([0, 0.4], [1, 1]),
          },
        },
      }}
      defaultClip="liuerNormal"
    />
    <Hero
      name="Body"
      fire={[]}
      look={{
        skin: '#8A6A5A',
        muzzle: 'monkey',
        mask: '#E9C9A8',
        face: { eyes: 'angry', eyeColor: '#8E1D27', brows: 'fierce', browColor: '#4A2E2A', mouth: 'fangs' },
        clothes: { kind: 'vest', color: '#5B2FA0', trim: '#FFC53A', skirt: '#3A2238' },
        sleeves: '#8A6A5A',
        wide: 0.3,
        headgear: [
          { kind: 'ears', shape: 'round', color: '#8A6A5A', inner: '#E9C9A8' },
          { kind: 'ears', shape: 'wide', color: '#8A6A5A', inner: '#E9C9A8' },
          { kind: 'ears', shape: 'cat', color: '#8A6A5A', inner: '#E9C9A8' },
        ],
        tail: { color: '#8A6A5A', radius: 0.045 },
        weapon: { kind: 'staff' },
      }}
    />
    <node name="Light" rotX={-45} y={0.7} z={0.7} opacity={0}>
      <mesh shape={{ make: 'effectColumn', color: '#D9BFFF', edge: '#8E54DE', high: 2.4 }} material="flat" />
    </node>
    <node name="EnterParticle">
      <Strewn picture="star" color="#D9BFFF" behind count={40} keeps life={[0.3, 0.6]} size={[0.3, 0.5]} from={0.4} />
    </node>
    <node name="ExitParticle">
      <Puffs color="#E9DCF2" behind keeps count={14} size={[0.3, 0.5]} />
    </node>
  </node>
)
