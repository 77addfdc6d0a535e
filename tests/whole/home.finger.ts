// What a player touches next. It runs in the page, too, where it finds nothing but `kv` and `gb`.

export interface Touch {
  what: string
  from: [x: number, y: number] // pixels from the page's upper left corner
  to?: [x: number, y: number] // a drag
}

export interface Mood {
  idles?: boolean // spends neither water nor energy, and so loses
  revives?: boolean // when the lord falls
  givesUp?: boolean // as soon as he can
}

/** Null: there is nothing to do but wait. */
export function nextTouch({ idles, revives, givesUp }: Mood = {}): Touch | null {
  const { kv, gb } = globalThis as any
  const middle = (node: any): [number, number] => {
    const { left, top, width, height } = kv.util.getMiniProgramArea(node)
    return [left + width / 2, top + height / 2]
  }
  /** Beside the panel that lies on a cover. */
  const beside = (cover: any): [number, number] => {
    const { left, top, width } = kv.util.getMiniProgramArea(cover)
    return [left + width / 2, top + 5]
  }
  const isReady = (node: any) => node?.activeInTree && !!node.get('Button')?.interactable && node.get('Button').enabled

  /** The first of these that can be tapped now; an offer's cards stand below one node. */
  const answers: Record<string, string[]> = {
    LoadingPanel: ['FloatMiddle/Start'],
    RewardResult: ['Cover'],
    OpenRewardBox: ['Close', 'Bg'],
    CardSelection: ['Content/List'],
    PetSelection: ['Content/List'],
    CardDetail: ['Cover'],
    CardUpgrade: ['Close', 'Skip'],
    OpenPetEgg: ['Next', 'Bg'],
    UnlockNewPet: ['Next'],
    UnlockNewChapter: ['Close'],
    UnlockSystem: ['Cover'],
    VipResult: ['Cover'],
    Checkin: ['Content/Get', 'Cover'],
    Cirilibao: ['Content/Get', 'Content/Ok'],
    JunshiLevel: ['Back'],
    JunshiUpgradeNotice: ['Content/Buttons/Get'],
    MowangJiesuan: ['Content/Get'],
    NewMonsterView: ['Mask'],
    StartGiftView: ['Relics'],
    RelicView: ['Relics'],
    BonusView: ['Relics'],
    DecisionView: ['Right/Container/Confirm'],
    AdRelicView: ['Bottom/Back'],
    TurnplateView: ['Action/Spin/Free', 'Bottom/Back'],
    BoxSelectionView: ['Bottom/Close', 'Bottom/Refuse', 'Center/Layout'],
    PauseView: givesUp ? ['Content/Home'] : ['Content/Continue'],
    ReviveView: revives ? ['Layout/Diamond'] : ['Close'],
    SettleView: ['Content/Buttons/Claim', 'Content/CloseEvent'],
    BountySettleView: ['Content/Buttons/Claim', 'Content/Close'],
    ArenaSettleView: ['Content/Close'],
    MoWangSettleView: ['Content/Close'],
    WarpathSettleView: ['Content/Close'],
    MazeViewMonster: ['Content/OK'],
    MazeViewRelic: ['Content/GoTo', 'Content/OK'],
    MazeViewShop: ['Content/GoTo', 'Content/Drop', 'Content/OK'],
    MazeViewSoul: ['Content/GoTo', 'Content/Use', 'Content/OK'],
    MazeViewSpring: ['Content/GoTo', 'Content/Use', 'Content/OK'],
    MazeSelectRelic: ['Relics'],
    MazeKeyBox: ['Close', 'Bottom/Refuse', 'Center/Layout'],
    MazeRevive: revives ? ['Content/Buttons/Ad'] : ['Cover'],
    MazeAddJingli: ['Cover'],
    MazeRelicBackpack: ['Content/Back'],
    MazeRelicInfo: ['Cover'],
    SetHeroForm: ['Foot/Back'],
  }
  const layers = [kv.ui.alert, kv.ui.loading, kv.ui.popup, kv.ui.view]
  for (const open of layers.flatMap((layer: any) => layer.children.toReversed())) {
    if (!open.active) continue
    if (open.name === 'Newbie') {
      // a guide that points somewhere wants the tap there, or a drag
      const circle = ['Circle', 'Circle2'].map(name => open.find(name)).find(node => node?.activeInTree)
      const from = middle(circle ?? open)
      if (!open.find('MoveHand').active) return { what: 'Newbie', from }
      const { toPos, tag } = open.get('Newbie').args
      const { width, height } = kv.util.getMiniProgramArea(kv.ui.popup)
      const scale = width / kv.ui.popup.w
      return { what: `Newbie ${tag}`, from, to: [toPos.x * scale, height - toPos.y * scale] }
    }
    if (open.name === 'Dialog') return { what: 'Dialog', from: middle(open.find('Content/Buttons').children.at(-1)) }
    if (open.name === 'BountyCardSelectView') {
      const card = open.all('BountyGrid').find(({ node, type }: any) => node.activeInTree && !type)
      const part = card?.node ?? open.find('Enter')
      return part.activeInTree ? { what: card ? 'a card to take' : 'into the bounty', from: middle(part) } : null
    }
    const paths = answers[open.name]
    if (!paths) continue
    for (const path of paths) {
      const part = open.find(path)
      const button = [part, ...(part?.all('Button') ?? []).map((each: any) => each.node)].find(isReady)
      if (button) return { what: `${open.name}/${path}`, from: path === 'Cover' ? beside(button) : middle(button) }
    }
    return null
  }

  const maze = kv.custom.mazePanel
  if (maze && !maze.isBlocked) {
    if (givesUp) return { what: 'out of the maze', from: middle(maze.node.find('Bottom/Left/Container/Back')) }
    const next = maze.node.all('MazeCell').find(({ arrow, eddy }: any) => arrow.activeInTree || eddy.activeInTree)
    return next ? { what: 'a stone of the maze', from: middle(next.node) } : null
  }

  const { inst: fight } = gb.Fight
  const camp = fight.view?.isValid && fight.view.preparing && fight.view.findChild('UI/Preparation/Bottom')
  if (camp) {
    const part = givesUp ? 'Back' : 'Challenge'
    return isReady(camp.find(part)) ? { what: `camp ${part}`, from: middle(camp.find(part)) } : null
  }
  if (!fight.fighting || fight.pausing || !fight.view) return null
  const { pauseBtn, grids } = fight.view
  if (givesUp && !maze && isReady(pauseBtn)) return { what: 'pause', from: middle(pauseBtn) }
  if (idles || !grids) return null
  const field: [number, number] = middle(fight.view.node)
  const dealt = fight.view.node.all('BountyGrid').find(({ node, type }: any) => node.activeInTree && type === 4)
  if (dealt) return { what: `bounty ${dealt.data.data.id}`, from: middle(dealt.node), to: field }
  const cards = grids.filter((card: any) => card.node.activeInTree && card.canDrag)
  const ultimate = cards.find((card: any) => card.energyFull)
  if (ultimate) return { what: `ultimate ${ultimate.data.id}`, from: middle(ultimate.node) }
  const isCrowded = fight.enemies.length > 2
  const card = cards.find((card: any) => card.canDrag() && (card.data.gridType === 'hero' || isCrowded))
  return card ? { what: `${card.data.gridType} ${card.data.id}`, from: middle(card.node), to: field } : null
}
