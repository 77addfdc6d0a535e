import { Animation, at } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { Trail, track } from '#prefabs/kit/Effect'

/** A meteor. It falls towards +z, with its tail up the way that it came. */
export default (
  <node name="ZhuGeLiangStone">
    <_Effect bodies={[at('ParticleGlow')]} />
    <node name="ParticleGlow">
      <Animation
        clips={{ Turn: { length: 1, loop: true, tracks: { 'Rock.rotX': track([0, 0], [1, 540]) } } }}
        defaultClip="Turn"
        auto
      />
      <mesh
        name="Tail"
        rotY={180}
        z={-1.9} // one sees it almost from behind: any closer it would hide the rock
        scaleX={2.2}
        scaleY={2.2}
        scaleZ={5}
        shape={{ make: 'effectTrack', color: '#FFC53A', edge: '#FF7A1E' }}
        material="flat"
      />
      <mesh
        name="Rock"
        scale={1.2}
        shape={{ make: 'effectThing', kind: 'stone', color: '#7A3B33', top: '#E8712F' }}
        material="thing"
      />
    </node>
    <Trail
      name="Trail-High"
      picture="flame"
      color="#FF8C33"
      count={30}
      from={0.3}
      size={[0.4, 0.7]}
      life={[0.2, 0.35]}
    />
  </node>
)
