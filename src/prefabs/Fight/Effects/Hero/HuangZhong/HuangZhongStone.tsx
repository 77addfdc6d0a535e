import { Shot, Thing } from '#prefabs/kit/Effect'

/** One of an arrow rain. */
export default (
  <Shot
    name="HuangZhongStone"
    colors={['#FFC53A', '#B4540F']}
    thing={<Thing kind="arrow" colors={['#E8452F', '#FFC53A']} size={1} />}
  />
)
