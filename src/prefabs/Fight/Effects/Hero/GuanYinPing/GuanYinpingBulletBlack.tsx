import { Animation, at } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { Still } from '#fight/effects/Still'
import { Strewn, Trail, track } from '#prefabs/kit/Effect'

const moon = { make: 'effectShot', color: '#3A2470', edge: '#B48CFF', core: '#140A28' }

/** A black moon. It flies with a tail ("Path"), then hangs there and draws light in ("End"). */
export default (
  <node name="GuanYinpingBulletBlack">
    <_Effect bodies={[at('Path'), at('End')]} />
    <mesh name="Shadow" shape={{ make: 'shadow', radius: 0.3 }} material="shadow" />
    <node name="Path">
      <mesh
        name="PortalRingPath"
        z={0.1}
        scaleZ={2.4}
        shape={{ make: 'effectTrack', color: '#8E54DE' }}
        material="flat"
      />
      <mesh name="PortalBlackPath" shape={moon} material="flat" />
      <Trail name="Dust" color="#D9C2FF" count={20} from={0.2} />
    </node>
    <node name="End">
      <Still />
      <Animation
        clips={{ Open: { length: 0.4, tracks: { 'PortalBlack.scale': track([0, 0.6], [0.15, 1.5], [0.4, 1.25]) } } }}
        defaultClip="Open"
        auto
      />
      <mesh name="PortalBlack" shape={moon} material="flat" />
      <Strewn
        name="PortalRing"
        color="#D9C2FF"
        keeps
        count={22}
        from={0.9}
        speed={-1.8}
        life={0.4}
        size={[0.14, 0.24]}
      />
    </node>
  </node>
)
