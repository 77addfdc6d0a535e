import type { Row, Source } from '../columns'
import { attacks, body, figure, model } from '../fighters'
import { preloadNamed, preloadOf } from '../prefabs'

type PetSkill = Row<'pet_skill'>
/** Values, how each is shown (0 percentage, 1 number, 2 seconds), and the words around them. */
type Skill = [attr: unknown[], shown: string, desc: string]

interface Pet {
  id: string // players' pets go by it
  category: 1 | 2 | 3 | 4 // sun, water, leaf, moon
  rarity: 1 | 2
  figure: string
  entity: Row<'pet'>['entity']
  name: string
  skills: [first: Skill, third: Skill, fifth: Skill] // the second and fourth are the category's
  sounds?: Record<string, string>
  shows?: string[] // effects of others
  offset?: number
}

// where a pet learns nothing of its own, it steadies the whole side
const steady: Skill = [[0.05], '0', '全体英雄防御+{0}']

const BEHIND_ALL = 3.5 // m: farther back the cards would hide it

const pets: Pet[] = [
  {
    id: '1',
    category: 1,
    rarity: 1,
    figure: 'XiaoHuoLong',
    shows: ['Area/FireArea'],
    entity: 'xiaoHuoLong',
    name: '小火龙',
    skills: [
      [[12000, 0.5, 14, 50, 200, 5, 0.6, 3, 1000, 0.2], '2011210120', '每{0}秒飞到阵前喷火，连烧{5}次并点燃敌人'],
      [[1.5], '0', '灼烧伤害变为{0}'],
      [[3, 500, 3000, 0.3, [1]], '1120', '被烧倒的敌人留下一片火，持续{2}秒'],
    ],
    sounds: { ult: 'fire', relic: 'fire' },
  },
  {
    id: '2',
    category: 1,
    rarity: 1,
    figure: 'DiYuQuan',
    entity: 'diYuQuan',
    name: '看门犬',
    skills: [
      [[0.1, 3, 1000, 0.3], '0120', '伙伴普攻时有{0}机会咬伤敌人，流血{1}次'],
      [[0.02, 0.2], '00', '每有一个流血的敌人，全体攻击+{0}，最多{1}'],
      [[0.05, 24], '01', '流血的敌人倒下时，为伙伴回复{0}生命'],
    ],
    sounds: { atk: 'throw' },
  },
  {
    id: '3',
    category: 1,
    rarity: 2,
    figure: 'YanMo',
    entity: 'yanMo',
    name: '炎魔',
    skills: [
      [[3000], '2', '伙伴快倒下时护住他{0}秒，每局一次'],
      [[5000], '2', '护盾延长到{0}秒'],
      [[50], '1', '被护住的伙伴获得{0}点能量'],
    ],
    sounds: { ult: 'shield' },
  },
  {
    id: '4',
    category: 1,
    rarity: 2,
    figure: 'HuoFa',
    entity: 'huoFa',
    name: '火法师',
    skills: [
      [[5, 10000, 0.3, 20, 2, 20, 200, 0.8], '12011120', '伙伴普攻时有{2}机会来助阵，丢出{0}颗火球'],
      [[8], '1', '火球增加到{0}颗'],
      [[0.05, 3], '00', '火球再烧掉敌人{0}生命'],
    ],
    sounds: { ult: 'fire', hit: 'boom' },
  },
  {
    id: '5',
    category: 2,
    rarity: 1,
    figure: 'MengMa',
    offset: BEHIND_ALL,
    shows: ['Hero/HuangYueYing/HuangYueyingShield'],
    entity: 'mengMa',
    name: '梦马',
    skills: [
      [[0.15, 6000], '02', '开战时给全体英雄罩上抵挡{0}生命的护盾，持续{1}秒'],
      [[0.25], '0', '护盾提高到{0}生命'],
      [[4000, 5000, 0.2], '220', '护盾撑满{0}秒后，攻击提高{2}，持续{1}秒'],
    ],
    sounds: { ult: 'shield' },
  },
  {
    id: '6',
    category: 2,
    rarity: 1,
    figure: 'BingGuiHu',
    entity: 'bingGuiHu',
    name: '冰狐',
    skills: [
      [[5, 0.02, 0.2], '100', '每击败{0}个敌人，全体生命+{1}，最多{2}'],
      [[0.1], '0', '生命加成到顶后，全体攻击+{0}'],
      [[5, 0.02, 0.2], '100', '每击败{0}个敌人，全体攻击+{1}，最多{2}'],
    ],
  },
  {
    id: '7',
    category: 2,
    rarity: 2,
    figure: 'BingJingLing',
    offset: BEHIND_ALL,
    shows: ['Pet/MengMa/MengMaGlow'],
    entity: 'bingJingLing',
    name: '冰精灵',
    skills: [[[15000], '2', '每{0}秒为伙伴解除一次控制'], [[20], '1', '被解救的伙伴获得{0}点能量'], steady],
    sounds: { ult: 'ice' },
  },
  {
    id: '8',
    category: 2,
    rarity: 2,
    figure: 'BingMo',
    shows: ['Pet/MengMa/MengMaGlow'],
    entity: 'bingMo',
    name: '冰魔',
    skills: [
      [[12000, 0.5, 14, 50, 200, 5, 0.6, 0.3, 0.3, 2000], '2011210002', '每{0}秒飞到阵前吹出寒风，命中{5}次并减速'],
      [[0.2, 1500], '02', '寒风有{0}机会冻住敌人{1}秒'],
      [[4, 1], '10', '敌人解冻时冰块炸开，造成{1}伤害'],
    ],
    sounds: { ult: 'blizzard', ult1: 'ice' },
  },
  {
    id: '9',
    category: 4,
    rarity: 1,
    figure: 'YeMo',
    offset: BEHIND_ALL,
    entity: 'yeMo',
    name: '夜魔',
    skills: [
      [[10, 6, 24, 30, 2], '11110', '每击败{0}个敌人，劈出一道{4}伤害的暗月'],
      [[7], '1', '只需击败{0}个敌人'],
      [[0.15], '0', '生命低于{0}的敌人直接倒下'],
    ],
    sounds: { ult: 'sweep' },
  },
  {
    id: '10',
    category: 4,
    rarity: 1,
    figure: 'MoXie',
    shows: ['Pet/YeMo/YeMoGlow'],
    entity: 'moXie',
    name: '魔蝎',
    skills: [
      [[5000, 0.3, 10000, 0.5], '2020', '每{2}秒诅咒最前面的敌人，使其多受{1}伤害，持续{0}秒'],
      [[8000], '2', '诅咒延长到{0}秒'],
      [[0.5], '0', '被诅咒的敌人多受{0}伤害'],
    ],
    sounds: { ult: 'curse' },
  },
  {
    id: '11',
    category: 4,
    rarity: 2,
    figure: 'ShanDianMao',
    entity: 'shanDianMao',
    name: '闪电猫',
    skills: [
      [[3000, 0.3, 1.5], '200', '伙伴普攻时有{1}机会劈下闪电，造成{2}伤害'],
      [[0.3, 1000], '02', '闪电有{0}机会击晕敌人{1}秒'],
      [[3, 0.3, 8], '101', '闪电再跳{0}次，每次减弱{1}'],
    ],
    sounds: { ult: 'thunder', ult1: 'thunder' },
  },
  {
    id: '12',
    category: 4,
    rarity: 2,
    figure: 'SiShen',
    entity: 'siShen',
    name: '死神',
    skills: [
      [[0.2, 15000], '02', '每{1}秒带走一个生命低于{0}的敌人'],
      steady,
      [[0.1], '0', '得手后全体英雄回复{0}生命'],
    ],
    sounds: { ult: 'slash' },
  },
  {
    id: '13',
    category: 3,
    rarity: 1,
    figure: 'HuaXianZi',
    offset: BEHIND_ALL,
    entity: 'huaXianZi',
    name: '花仙子',
    skills: [
      [[0.2, 4000, 10000, 0.2], '0220', '伙伴普攻时有{3}机会撒下花瓣，全体攻速+{0}，持续{1}秒'],
      [[6000], '2', '花瓣持续{0}秒'],
      [[0.35], '0', '攻速提高到{0}'],
    ],
    sounds: { ult: 'heal' },
  },
  {
    id: '14',
    category: 3,
    rarity: 1,
    figure: 'SenJingLing',
    entity: 'senJingLing',
    name: '森精灵',
    skills: [
      [[12000, 0.3], '20', '每{0}秒治疗伤得最重的伙伴，补上{1}失去的生命'],
      steady,
      [[0.15, 4000], '02', '治疗溢出时攻击提高{0}，持续{1}秒'],
    ],
  },
  {
    id: '15',
    category: 3,
    rarity: 2,
    figure: 'XianRenZhang',
    shows: ['Pet/HuaXianZi/HuaXianZiGlow', 'Monster/DuZhiZhu/DuZhiZhuBullet', 'Area/PoisonArea'],
    entity: 'xianRenZhang',
    name: '仙人掌',
    skills: [
      [[10000, 0.5, 20, 1.5, 0.8, 3, 1000, 0.2, 24], '201101201', '每{0}秒来到阵前射出毒刺，让敌人中毒{5}次'],
      [[1.5], '0', '中毒伤害变为{0}'],
      [[3, 500, 3000, 0.3, [1]], '1120', '毒倒的敌人留下一滩毒水，持续{2}秒'],
    ],
    sounds: { atk: 'sting', ult: 'spit' },
  },
  {
    id: '16',
    category: 3,
    rarity: 2,
    figure: 'TianShi',
    entity: 'tianShi',
    name: '小天使',
    skills: [
      [[0.3], '0', '扶起倒下的伙伴，回复{0}生命，每局一次'],
      [[0.6], '0', '扶起时回复{0}生命'],
      [[30000], '2', '{0}秒后可以再扶起一名伙伴'],
    ],
  },
]

// what a category gives to the whole side at grade 3, and to what pets give at grade 5
const passives: [attribute: string, name: string][] = [
  ['atk', '攻击'],
  ['maxHp', '生命'],
  ['def', '防御'],
  ['critical', '暴击'],
]

function petSkill(id: string, [attr, shown, desc_cn]: Skill, more: Partial<PetSkill> = {}): PetSkill {
  const attr_type = [...shown].map(Number) as PetSkill['attr_type']
  return { id, attr: attr as number[], attr_type, target_type: [1, 2], desc_cn, ...more }
}

const fights = (p: Pet) => `${p.figure}_PetFight`
const shown = ({ shows = [] }: Pet) => shows.map(path => `Fight/Effects/${path}`)

export default {
  pet: pets.map(p => ({
    id: p.id,
    name_cn: p.name,
    rarity: p.rarity,
    category: p.category,
    model: `pet_${p.id}`,
    entity: p.entity,
    skills: [`${p.id}_1`, `side_${p.category}`, `${p.id}_3`, 'pets', `${p.id}_5`],
    offset: p.offset ?? 5, // in front of foes there must be room for its breath
    base_life: 60 * p.rarity,
    base_attack: 3 * p.rarity,
    base_defense: 0.5 * p.rarity,
    base_crit: 0.2 * p.rarity,
  })),
  model: pets.map(p =>
    model(`Pet/${p.figure}`, {
      id: `pet_${p.id}`,
      prefab: figure(fights(p)),
      skills: [],
      audio: p.sounds ?? { ult: 'gong' },
      attack_range: 20,
      scale: 1.4,
      ui_scale: 1.2,
      ...attacks.shot,
      ...body(0.45, 1),
    }),
  ),
  pet_skill: [
    ...pets.flatMap(p =>
      p.skills.map((skill, place) =>
        petSkill(`${p.id}_${2 * place + 1}`, skill, {
          preload: place ? [] : [...preloadOf(figure(fights(p)), `Pet/${p.figure}`), ...preloadNamed(shown(p))],
          ...(skill === steady && { passive_attr: { def: 1 } }),
        }),
      ),
    ),
    ...passives.map(([attribute, name], i) =>
      petSkill(`side_${i + 1}`, [[0.05], '0', `全体英雄${name}+{0}`], { passive_attr: { [attribute]: 1 } }),
    ),
    petSkill('pets', [[0.1], '0', '灵宠给英雄的加成提高{0}'], { add_attr: 1 }),
  ],
} satisfies Source
