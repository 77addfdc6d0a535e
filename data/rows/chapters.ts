import type { Source } from '../columns'
import { CHAPTERS, LEVELS, OWN_TABLES, range, round2, yieldGrow } from '../growth'
import { bands, levelRow, richWave, shares, wave, yields } from '../waves'

// where it plays: 1 peach grove, 2 bamboo, 3 desert, 4 snow pass, 5 fire hill, 6 sea palace, 7 ghost fair
const story: [place: number, name: string, desc: string][] = [
  [1, '桃林古道', '花妖把桃林的石灯都藏起来了，天黑之前，把路重新照亮吧！'],
  [2, '竹海迷雾', '雾里藏着爱唱歌的竹子精，跟紧主公，别走散啦！'],
  [3, '黄沙驿站', '驿站的骆驼说，昨晚有人在沙丘后面磨牙。'],
  [4, '雪岭雄关', '雪人守着关门不让过，除非有人陪它打一仗。'],
  [5, '火焰山口', '山口热得能烤饼，怪物们已经把面揉好了。'],
  [6, '东海龙宫', '龙宫今天不收门票，收的是兵器。'],
  [7, '鬼市灯会', '灯笼越点越多，客人的影子却越来越少。'],
  [1, '桃花渡口', '船夫睡着了，水里有东西在替他划桨。'],
  [2, '竹里剑庐', '老剑客出门买酒，怪物们进门就翻箱倒柜。'],
  [3, '流沙河畔', '沙悟净的行李在这儿丢过一次，这回得找回来。'],
  [4, '冰封栈道', '栈道冻成了滑梯，小心别滑进怪物的怀里。'],
  [5, '炼丹火窟', '丹炉没人看着，炼出来的东西自己长了脚。'],
  [6, '珊瑚迷城', '每条巷子都长得一样，连怪物也在问路。'],
  [7, '百鬼夜行', '今晚它们排着队过街，正好一个一个来。'],
  [1, '蟠桃园外', '桃子还没熟，偷桃的已经来了三拨。'],
  [2, '紫竹深处', '竹叶一响就有妖怪，可是风一直没停过。'],
  [3, '月牙孤泉', '沙漠里最后一口泉水，谁都说是自己的。'],
  [4, '白玉雪宫', '雪宫的主人怕冷，雇了一群怪物看火炉。'],
  [5, '地火熔炉', '炉子烧了一千年，今天不知被谁踢翻了。'],
  [6, '沉船宝湾', '宝箱张着嘴等你，里面的牙也不少。'],
  [7, '纸人戏台', '戏唱到一半，台下的纸人全站了起来。'],
  [1, '桃源尽头', '再往前走就没有路了，除非你能打出一条来。'],
  [2, '千竿幻阵', '数一数竹子，多出来的那些会动。'],
  [3, '大漠龙楼', '沙子底下的楼越长越高，顶上坐着等你的人。'],
]

function levels(chapter: number) {
  const [place, name_cn, desc] = story[chapter - 1]!
  const desc_cn = desc.replace('，', '，\n') // a line for each half: the last words don't stand alone
  const about = { bg: `${place}`, image: `${place}`, offset_to_lock: [0, 0] as [number, number], name_cn, desc_cn }
  return range(LEVELS).map(level => ({ ...levelRow(chapter, level), ...(level === 1 && about) }))
}

// from here on the chapters share their waves, and each level says what its monsters yield
function sharedLevels(chapter: number) {
  const { gold, exp } = shares(OWN_TABLES + 1, yields.normal.share)
  const more = yieldGrow(chapter - OWN_TABLES)
  const rich = {
    water: yields.normal.water,
    energy_normal: yields.normal.energy,
    energy_elite: yields.elite.energy,
    energy_boss: yields.boss.energy,
    gold_normal: round2(gold * more),
    gold_boss: round2(gold * more * yields.boss.share),
    exp_normal: round2(exp * more),
    exp_boss: round2(exp * more * yields.boss.share),
  }
  return levels(chapter).map(row => ({ chapter, ...row, ...rich, ...(row.level === 1 && { waves_table: 'wd' }) }))
}

const source: Source = {
  chapters: range(OWN_TABLES + 1, CHAPTERS).flatMap(sharedLevels),
}
for (const chapter of range(OWN_TABLES)) {
  source[`chapter_${chapter}`] = levels(chapter)
  for (const level of range(LEVELS)) {
    const waves = bands(chapter, level).map(band => richWave(chapter, band, level))
    if (waves.length) source[`c${chapter}_${level}`] = waves
  }
}
for (const level of range(LEVELS)) {
  const waves = bands(OWN_TABLES + 1, level).map(band => wave(band, level))
  if (waves.length) source[`wd_${level}`] = waves
}

export default source
