import { Animation } from '#engine'
import { _Effect } from '#fight/effects/_Effect'
import { Strewn, Trail, track } from '#prefabs/kit/Effect'

const LANDS = 0.35 // s
const ROLLS = 85 // degrees a second

/** A boulder of burning ink: it falls, then rolls on with fire behind it. */
export default (
  <node name="XuShuStone">
    <_Effect />
    <Animation
      clips={{
        xushu_stone: {
          length: 4,
          tracks: {
            'Fall/Sphere/Rock.rotX': track([0, 0], [LANDS, 0], [4, ROLLS * (4 - LANDS)]),
            'Fall/Sphere/Rock.scale': track([0, 1]),
            'Shadow/Dark.scale': track([0, 0], [LANDS, 1]),
          },
        },
        xushu_stone_fade: {
          length: 0.3,
          tracks: {
            'Fall/Sphere/Rock.scale': track([0, 1], [0.1, 1.1], [0.3, 0]),
            'Shadow/Dark.scale': track([0, 1], [0.3, 0]),
          },
        },
      }}
      defaultClip="xushu_stone"
    />
    <node name="Shadow">
      <mesh name="Dark" shape={{ make: 'shadow', radius: 0.5 }} material="shadow" />
    </node>
    <node name="Fall">
      <node name="Sphere">
        <mesh name="Rock" shape={{ make: 'effectHeavy', kind: 'boulder' }} material="thing" />
      </node>
      <Trail
        name="Smoke"
        picture="flame"
        color="#FF8C33"
        count={22}
        from={0.3}
        y={0.6}
        size={[0.3, 0.5]}
        turn={[-20, 20]}
      />
    </node>
    <node name="Path-High">
      <Strewn
        name="Fire"
        picture="flame"
        color="#FF7A1E"
        keeps
        behind
        delay={LANDS + 0.2}
        count={18}
        from={0.34}
        up={0}
        speed={[0.1, 0.3]}
        life={[1.3, 1.8]}
        size={[0.16, 0.28]}
        turn={[-12, 12]}
      />
    </node>
  </node>
)
