import type { Row, Source } from '../columns'
import { range } from '../growth'

const attributes: [id: string, name: string, image: string][] = [
  ['1', '主公攻击', 'attack'],
  ['2', '主公防御', 'defense'],
  ['3', '主公生命', 'life'],
  ['25', '主公暴击', 'crit'],
  ['4', '主公技能效果', 'lord_skill'],
  ['5', '开局水量', 'water'],
  ['6', '前排攻击', 'front_attack'],
  ['7', '前排防御', 'front_defense'],
  ['8', '前排生命', 'front_life'],
  ['9', '前排暴击', 'front_crit'],
  ['10', '后排攻击', 'back_attack'],
  ['11', '后排防御', 'back_defense'],
  ['12', '后排生命', 'back_life'],
  ['13', '后排暴击', 'back_crit'],
  ['14', '对魔王伤害', 'demon'],
  ['15', '对空伤害', 'air'],
  ['16', '必杀能量减少', 'energy'],
  ['17', '战斗经验', 'exp'],
  ['18', '战斗金币', 'gold'],
  ['19', '攻击速度', 'attack_speed'],
  ['20', '暴击伤害', 'crit_damage'],
  ['21', '暴击率', 'crit'],
  ['22', '必杀伤害', 'ultimate'],
  ['23', '迷宫晶石', 'stone'],
  ['24', '迷宫金币', 'gold'],
]

const WATER = '5' // the one that is a number and no share
const runes: [id: string, name: string, grade: 0 | 1 | 2 | 3, image: string, ...attributes: string[]][] = [
  ['1', '青叶纹', 0, 'leaf', '12'],
  ['2', '弯月纹', 0, 'moon', '10'],
  ['3', '朝阳纹', 0, 'sun', '6'],
  ['4', '战鼓纹', 0, 'drum', '8'],
  ['5', '铜铃纹', 0, 'bell', '18', '24'],
  ['6', '莲花纹', 1, 'lotus', '3', '11'],
  ['7', '怒涛纹', 1, 'wave', WATER],
  ['8', '山岳纹', 1, 'mountain', '7', '2'],
  ['9', '旋风纹', 1, 'whirlwind', '19'],
  ['10', '苍鹰纹', 2, 'eagle', '15', '13'],
  ['11', '玄龟纹', 2, 'turtle', '17', '23'],
  ['12', '阴阳纹', 2, 'yinyang', '4', '16'],
  ['13', '烈焰纹', 2, 'flame', '22', '9'],
  ['14', '虎啸纹', 3, 'tiger', '20', '21', '1'],
  ['15', '游龙纹', 3, 'dragon', '14', '22', '25'],
]

const STARS = 5
const perStar = (attribute: string, grade: number) => (attribute === WATER ? 1 : 0.01 * (grade + 1))

export default {
  rune_attr: attributes.map(([id, name_cn, image]) => ({ id, name_cn, image })),
  rune: runes.flatMap(([id, name_cn, grade, image, ...raised]) =>
    range(0, STARS).map(
      (star): Row<'rune'> => ({
        id,
        star,
        star_attrs: star ? raised.map(attribute => [attribute, star * perStar(attribute, grade)]) : [],
        up_star_xinghun: star < STARS ? 10 * (star + 1) * (grade + 1) : 0,
        ...(star === 0 && {
          name_cn,
          grade,
          image,
          level_attrs: raised.map((attribute): [string, string] => [
            attribute,
            attribute === WATER ? '0.1*等级' : '0.005*等级',
          ]),
        }),
      }),
    ),
  ),
} satisfies Source
