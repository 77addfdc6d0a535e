import { expect, test } from 'vitest'
import { Animation, make, type Node, type Prefab, scene } from '#engine'
import { play } from '#engine/test'

const files = import.meta.glob('../Fight/Entity/**/*.tsx', { eager: true, import: 'default' }) as Record<string, Prefab>
const figures = new Map(Object.entries(files).map(([path, prefab]) => [path.match(/(\w+)\.tsx$/)![1]!, prefab]))
figures.delete('LiuEr') // flies in and takes another's shape; never fights himself

const hero = 'Dead Stand'
const monster = 'Die'

/** What the classes of the fight bind beyond what all have: number of fire points, clips, nodes. */
const needs: Record<string, [fire: number, clips: string, nodes?: string]> = {
  ZhuGeLiang: [1, `${hero} Skill02Start Skill02End`],
  HuangGai: [0, `${hero} Skill02`],
  XuShu: [1, `${hero} Skill02`],
  GuanYinping: [2, `${hero} Skill02Start Skill02Loop Skill02End`],
  HuangYueying: [1, `${hero} Skill02`],
  YanLiang: [0, `${hero} Skill02`],
  DaQiao: [1, `${hero} Skill02Start Skill02Loop Skill02End`],
  YuanShu: [0, `${hero} Skill01 Skill02`],
  CaoCao: [0, `${hero} Skill02`],
  XiahouYuan: [2, `${hero} Skill02Start Skill02Shoot Skill02Back`],
  DiaoChan: [1, `${hero} Skill02`],
  GuanYu: [0, `${hero} Skill01 Skill02`],
  ZhangFei: [0, `${hero} Skill01Start Skill01End Skill02`],
  HuangZhong: [1, `${hero} Skill01 Skill02Start Skill02Shoot Skill02Back Skill02End`],
  LvBu: [2, `${hero} Skill01 Skill02Start Skill02Shoot Skill02End`, 'WeaponAnchor'],
  SunWuKong: [2, `${hero} Skill01 Skill02Start Skill02Shoot Skill02End`, 'WeaponAnchor1 WeaponAnchor2'],
  SunWuKongClone: [1, hero],
  ZhuBaJie: [0, `${hero} Skill01 Skill02`],
  ShaWuJing: [0, `${hero} Skill01 Skill02`, 'WeaponAnchor'],
  SanZang: [2, `${hero} Skill01 Skill02`],
  ZhouYu: [1, `${hero} Skill01 Skill02`],
  SiMaYi: [1, `${hero} Skill02`],
  LeiShen: [1, `${hero} Skill02`],
  ZhuQue: [1, `${hero} Skill02Start Skill02Shoot Skill02Back`],
  KuangShu: [1, monster],
  KuLouFaShi: [1, monster],
  ShaYu: [1, monster],
  ShiGuai: [1, monster],
  ShiGuangJingLing: [1, monster],
  ShuZhuang: [1, monster],
  HuoFu: [1, monster],
  YouLingWang: [1, monster],
  HuaJingLing: [1, monster],
  DuZhiZhu: [1, monster],
  DuTengHua: [6, `${monster} Skill02`],
  MoGuDa: [0, `${monster} Dying`],
  MoGuXiao: [0, `${monster} Summon SummonEnd`],
  Dan: [0, `${monster} Spawn Shake`],
  LangRen: [0, `${monster} Skill02`],
  LuoGuai: [0, `${monster} IdleToHide Hide HideToIdle`],
  SanTouShe: [9, `${monster} Skill01Start Skill01Loop Skill01End`],
  LianXiZhuang: [0, `${monster} Skill02`],
  RongYanGuai: [1, `${monster} Skill01`],
  ZhiZhuWang: [2, `${monster} Skill01`],
  HuoLong: [2, `${monster} Skill01 Skill02`],
  DongZhuo: [2, `${monster} Skill01 Skill02Start Skill02Loop Skill02End`],
  ShenHaiJuRen: [3, `${monster} Skill01 Skill02`],
  NaJia: [3, `${monster} Skill01 Skill02Start Skill02Loop Skill02End`, 'WeaponPoint'],
  XingMoWuShi: [3, `${monster} Skill01Start Skill01Loop Skill01End Skill02`, 'WeaponAnchor WeaponGlow'],
  ChaLi: [2, `${monster} Skill01 Skill02`, 'WeaponAnchor'],
  LongWang: [4, `${monster} Skill01 Skill02`, 'RaorAnchor'],
  XiaoHuoLong_PetFight: [0, 'AttackStart AttackLoop AttackEnd', 'GlowAnchor'],
}

function find(node: Node, name: string): Node | null {
  if (node.name === name) return node
  for (const child of node.children) {
    const found = find(child, name)
    if (found) return found
  }
  return null
}

test.each([...figures.keys()])('%s has all that a fight binds', name => {
  const node = make(figures.get(name)!)
  const known = node.first(Animation)!.clips
  const usual = name.endsWith('_PetFight') ? '' : known['Die'] ? monster : hero
  const [fire = 0, clips = '', nodes = ''] = needs[name] ?? [0, usual, usual ? '' : 'GlowAnchor']
  const missing = ['HitRoot', 'HitRoot/AnimationRoot', 'HitRoot/Shadow', 'Hp', 'DeadEffectAnchor'].filter(
    path => !node.find(path),
  )
  missing.push(...`HitAnchor ${nodes}`.split(' ').filter(n => n && !find(node, n)))
  missing.push(...`Idle Walk Attack ${clips}`.split(' ').filter(clip => clip && !known[clip]))
  expect(missing).toEqual([])
  expect(node.children.filter(n => n.name.startsWith('FirePoint')).length).toBeGreaterThanOrEqual(fire)
})

test('nothing that is needed is missing', () => {
  expect(Object.keys(needs).filter(name => !figures.has(name))).toEqual([])
})

test('an anchor goes with the weapon, without a renderer', async () => {
  const g = await play()
  const hero = make(figures.get('LvBu')!)
  hero.parent = scene
  const anchor = find(hero, 'WeaponAnchor')!
  await g.run(0.1)
  expect(anchor.worldPos.y).toBeGreaterThan(1.4) // upright in the hand
  hero.first(Animation)!.play('Attack')
  await g.run(0.48)
  expect(anchor.worldPos.y).toBeLessThan(0.9) // struck down to the front
  expect(anchor.worldPos.z).toBeGreaterThan(1)
})
