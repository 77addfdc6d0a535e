import { Shot, Thing, Trail } from '#prefabs/kit/Effect'

const ice: [string, string] = ['#8FD4FF', '#FFFFFF']

/** A splinter of ice between two smaller ones. */
export default (
  <Shot
    name="ZhuGeliangIceBullet"
    tail="Dark"
    colors={['#8FDBFF', '#3E8BE0', '#FFFFFF']}
    long={3}
    thing={
      <node name="Rotation">
        <Thing name="Sphere" kind="shard" colors={ice} size={0.9} />
        <node name="Left" x={-0.42} z={0.25}>
          <Thing kind="shard" colors={ice} size={0.5} />
        </node>
        <node name="Right" x={0.42} z={0.25}>
          <Thing kind="shard" colors={ice} size={0.5} />
        </node>
      </node>
    }
  >
    <Trail name="Trail-High" picture="snow" color="#FFFFFF" count={16} size={[0.16, 0.28]} from={0.2} />
    <Trail name="GlowRing" picture="ring" color="#BFEAFF" count={6} size={[0.4, 0.6]} />
    <Trail name="Glow" color="#FFFFFF" count={6} />
  </Shot>
)
