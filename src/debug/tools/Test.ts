import { Component, Mesh, make, type Node, register, type Vec3 } from '#engine'
import { entityBundle } from '#framework/assets/entityBundle'
import { kv } from '#framework/kv'

const models =
  `ZhuGeLiang, HuangGai, XuShu, GuanYinping, HuangYueying, YanLiang, DaQiao, YuanShu, CaoCao, XiahouYuan, DiaoChan, GuanYu, ZhangFei,
  HuangZhong, LvBu, LvBuRed, SunWuKong, SunWuKongRed, ZhuBaJie, ShaWuJing, SanZang, XiaoKuLou, HuoLang,
  LangRen, LianXiZhuang, ZiBaoZhaDan, DuTengHua, DanMo, Dan, MoYing, XiaBing, LuoGuai, MoGuDa, MoGuXiao, XiaoYouLing, HuaPen,
  DuZhiZhu, ShiGuai, ShuZhuang, ShiGuangJingLing, KuangShu, DuFeng, BianFu, ShaYu, HuaJingLing, HuoFu, KuLouFaShi, ZiBaoDuDan,
  ZiBaoWen, KuLouWang, RongYanGuai, HuoLong, ZhiZhuWang, YouLingWang, SanTouShe, DongZhuo, ShenHaiJuRen, NaJia, XingMoWuShi, ChaLi`.split(
    /,\s+/,
  )

/** As in the column "colliders" of the table of models. */
interface Collider {
  name: string
  type: string
  raidus: number // spelt so in the table
  height: number
  pos: Vec3
}

/**
 * Reads from the fighters' prefabs what the table of models says of their bodies: shapes below "Collider", and the node
 * "Radius".
 */
export class Test extends Component {
  models = models

  override start(): void {
    void this.run()
  }
  private async run(): Promise<void> {
    const colliders: Collider[][] = []
    const radii: number[] = []
    for (const name of this.models) {
      const path = `Fight/Entity/${name}`
      const { bundle } = entityBundle(path)!
      const prefab = await kv.res.aLoad(`@${bundle}/${name}`, 'prefab')
      if (!prefab) return kv.error('load asset failed', path)
      if (!this.isValid) return
      const model = make(prefab)
      model.parent = this.node
      const found = collidersOf(model, path)
      if (!found) continue
      colliders.push(found)
      const radius = model.find('Radius')
      if (radius) radii.push(radius.scaleX / 2)
      else kv.log('no radius', path)
    }
    kv.log(JSON.stringify(colliders))
    kv.log(JSON.stringify(radii))
  }
}
register({ Test })

/** Null when the model tells nothing, or something wrong. */
function collidersOf(model: Node, path: string): Collider[] | null {
  const parent = model.find('Collider')
  if (!parent?.children.length) return miss('no collider', path)
  const found: Collider[] = []
  for (const shape of parent.children) {
    if (!shape.get(Mesh)?.shape) return miss('no mesh', path)
    const type = ['Sphere', 'Cylinder', 'Box'].findLast(type => shape.name.includes(type))
    if (!type) return miss('no type', path)
    const pos = { x: parent.x + shape.x, y: parent.y + shape.y, z: parent.z + shape.z }
    found.push({ name: shape.name, type, raidus: shape.scaleX / 2, height: shape.scaleY, pos })
  }
  return found
}
function miss(what: string, path: string): null {
  kv.log(what, path)
  return null
}
