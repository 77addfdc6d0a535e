import { bare, sign } from '../../draw/icon'

// Two for each figure: its own skill, and its ultimate.
const signs = {
  ZhuGeLiang: ['wizard-staff', 'burning-meteor'],
  HuangGai: ['biceps', 'quake-stomp'],
  XuShu: ['flame', 'meteor-impact'],
  GuanYinping: ['snowflake-1', 'vortex'],
  HuangYueying: ['power-lightning', 'energy-shield'],
  YanLiang: ['spiked-shield', 'sword-spin'],
  DaQiao: ['hearts', 'lotus-flower'],
  YuanShu: ['magic-shield', 'sonic-shout'],
  CaoCao: ['bloody-sword', 'crossed-slashes'],
  XiahouYuan: ['broken-shield', 'arrow-cluster'],
  DiaoChan: ['charm', 'beams-aura'],
  GuanYu: ['sharp-halberd', 'spinning-blades'],
  ZhangFei: ['fist', 'screaming'],
  HuangZhong: ['bow-arrow', 'target-arrows'],
  LvBu: ['halberd', 'laser-blast'],
  SunWuKong: ['monkey', 'fire-breath'],
  ZhuBaJie: ['rake', 'earth-crack'],
  ShaWuJing: ['crescent-staff', 'whirlwind'],
  SanZang: ['prayer-beads', 'lotus'],
  ZhouYu: ['fire-ring', 'fire-wave'],
  SiMaYi: ['energise', 'sword-brandish'],
  LeiShen: ['lightning-helix', 'lightning-storm'],
  ZhuQue: ['flaming-arrow', 'feathered-wing'],
  // bosses, as demon kings
  HuoLong: ['dragon-breath', 'fireball'],
  DongZhuo: ['axe-swing', 'sonic-boom'],
  ShenHaiJuRen: ['trident', 'ice-spear'],
  NaJia: ['hydra', 'portal'],
  XingMoWuShi: ['shield-reflect', 'relic-blade'],
  ChaLi: ['frozen-orb', 'death-zone'],
  LongWang: ['sea-serpent', 'big-wave'],
}

export default Object.fromEntries(
  Object.entries(signs).flatMap(([figure, [skill, ultimate]]) => [
    [`${figure}_skill`, bare(sign(skill, '#FFF7DE'))],
    [`${figure}_ult`, bare(sign(ultimate, '#FFF7DE'))],
  ]),
)
