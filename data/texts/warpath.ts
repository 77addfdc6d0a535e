// The warpath's screens, beside what the game itself names.
export default {
  warpath_rank: '排行',
  warpath_buy_title: '兑换',
  warpath_buy: '兑换',
  warpath_think: '再想想',
  warpath_refresh_desc: '除了不补货的，货架上全部换新',
}
