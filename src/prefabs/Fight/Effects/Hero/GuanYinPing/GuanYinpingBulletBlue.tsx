import { Shot, Strewn } from '#prefabs/kit/Effect'

/** A snowball. */
export default (
  <Shot name="GuanYinpingBulletBlue" color="#8FDBFF" rim="#3E8BE0" core="#FFFFFF" tail={3}>
    <Strewn
      name="Glow"
      picture="snow"
      color="#DDF5FF"
      keeps
      behind
      count={14}
      life={[0.3, 0.5]}
      size={[0.16, 0.3]}
      falls={0.2}
    />
  </Shot>
)
