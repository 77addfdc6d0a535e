/** The heroes whose portraits are needed, by the names of their figures, in the order of their ids. */
export const heroes = [
  'ZhuGeLiang',
  'HuangGai',
  'XuShu',
  'GuanYinping',
  'HuangYueying',
  'YanLiang',
  'DaQiao',
  'YuanShu',
  'CaoCao',
  'XiahouYuan',
  'DiaoChan',
  'GuanYu',
  'ZhangFei',
  'HuangZhong',
  'LvBu',
  'SunWuKong',
  'ZhuBaJie',
  'ShaWuJing',
  'SanZang',
  'ZhouYu',
  'SiMaYi',
  'LeiShen',
  'ZhuQue',
]

/** Their other skins. */
export const skins = ['LvBuRed', 'SunWuKongRed']
