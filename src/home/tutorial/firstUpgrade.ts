import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import type { Node, ScrollView } from '#engine'
import { kv } from '#framework/kv'
import type { Layouter } from '#framework/lists/Layouter'
import { EventManagerType, HuanggaiID, HuangYueyingID, NewbieFlag, NewbieStep, TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { HeroEntry } from '#shared/player'
import type { Card } from '../heroes/Card'
import { guide, isAt, openTab, tabNode } from './guide'

// After the first fight: a present from the lord's level road, the hero who came with it joins the formation, another one
// rises, and the next fight begins. The flags tell how far the player is; whoever leaves goes on there.

const { CONTINUE_FIGHT, CHAPTER_NOTICE, CHECKIN, JUNSHI_LEVEL_UP } = EventManagerType
const LORD = 'hero_01'
const PRESENT = 2 // part of the tutorial's step

const has = (flag: NewbieFlag) => !!gb.NewbieHelper.withNewbieFlag(flag)
const count = (step: FunnelStep) => void statFunnel(step)

/** The hero tab, and a card on it. */
export interface Heroes {
  formLayouter: Layouter
  libLayouter: Layouter
  chooseNode: Node
  scroll: ScrollView
}
/** Whoever has looked at his heroes may have left the list where the card is out of sight. */
const toTop = ({ scroll }: Heroes) => scroll.scrollTo(0, 0)
const cardOf = (list: Layouter, id: string) =>
  list
    .getAllItemNodes()
    .map(node => node.get<Card>('Card')!)
    .find(card => card.getHeroId() === id)

const hasFreePlace = () => gb.memory.getFightFormation().includes('')
const isPlaced = (id: string) => gb.memory.heroData.groups.some(group => group.includes(id))
const canRise = (id: string) => {
  const hero = gb.memory.findHeroInfo(id)
  return !!hero && gb.MiscHelper.canUpgradeHero(hero)
}
// both only in the formation that the player has chosen
const isNewHeroDue = () => !has(NewbieFlag.SEND_HYY) && hasFreePlace()
const isOldHeroDue = () =>
  has(NewbieFlag.SEND_HYY) &&
  !has(NewbieFlag.UP_HUANGGAI) &&
  gb.memory.getFightFormation().includes(HuanggaiID) &&
  canRise(HuanggaiID)

// ── a present ──

export const openLevels = guide({
  isDue: () =>
    gb.HomeNewbie.instance.inited &&
    !!kv.custom.home?.atHome &&
    gb.memory.getChallengedCnt() > 0 &&
    gb.memory.getNewbieData().step >= NewbieStep.FIGHTEND &&
    !has(NewbieFlag.NEWBIE_HERO) &&
    !gb.memory.isHeroUnlocked(HuangYueyingID),
  at: () => kv.custom.home!.topAttr.node.find('Level/NewbieArea'),
  after: [CONTINUE_FIGHT, CHAPTER_NOTICE],
  text: 'newbie_text_9_1',
  model: LORD,
  above: -560,
  begins() {
    gb.NewbieHelper.setNewbieStep(NewbieStep.ENTER_JSDJ, PRESENT)
    count(FunnelStep.JSDJ_GUIDE)
    kv.res.preload('Home/View/PageCard')
  },
  async tapped() {
    gb.AudioHelper.playTap()
    const { hero, model } = gb.Database
    gb.MiscHelper.warm(model.getPrefab(hero.getModel(HuangYueyingID))!)
    // another box may still be loading
    if (!(await kv.custom.home!.onClickLevel())) gb.HomeNewbie.instance.tryOpenJunshiLevel()
  },
})

/** The road of the lord's levels. */
export interface Levels {
  node: Node
  findNewbieBoxItem(): { node: Node | null } | null
  setScrollable(on: boolean): void
}
export const takePresent = guide<[Levels]>({
  isDue(levels) {
    levels.setScrollable(true)
    return !has(NewbieFlag.NEWBIE_HERO)
  },
  at: levels => levels.findNewbieBoxItem()?.node?.find('Newbie'),
  model: LORD,
  above: -100,
  begins(levels) {
    levels.setScrollable(false)
    count(FunnelStep.JSDJ_ENTER)
  },
})
export const leaveLevels = guide<[Levels]>({
  isDue: () => true,
  at: levels => levels.node.find('Back'),
  more: { noCover: true },
})

// ── a new hero joins ──

export const openHeroes = guide({
  isDue: () =>
    !!kv.custom.home?.atHome &&
    !isAt(TabIndex.HERO) &&
    has(NewbieFlag.NEWBIE_HERO) &&
    ((isNewHeroDue() && !isPlaced(HuangYueyingID)) || isOldHeroDue()),
  at: () => tabNode(TabIndex.HERO),
  after: [CHECKIN, JUNSHI_LEVEL_UP, CHAPTER_NOTICE],
  model: LORD,
  begins: () => kv.res.preload('Home/Popup/CardDetail'),
  tapped: () => openTab(TabIndex.HERO),
})

/** For whoever has opened his heroes himself, before there was anything to do. */
export function goOnAtHeroes(): void {
  const page = kv.custom.home?.getPageByIndex(TabIndex.HERO)
  if (!isAt(TabIndex.HERO) || !page?.hasInited()) return
  if (gb.memory.showingNewbieGuide) return // it leads on from here, too
  chooseNewHero(page as unknown as Heroes)
  chooseOldHero(page as unknown as Heroes)
}

export const chooseNewHero = guide<[Heroes]>({
  isDue: isNewHeroDue,
  at({ libLayouter }) {
    const card = cardOf(libLayouter, HuangYueyingID)
    return card?.args.info?.level ? card.node.find('NewbieArea') : null
  },
  text: 'newbie_text_12_1',
  model: LORD,
  above: 350,
  begins: toTop,
  tapped({ libLayouter }) {
    count(FunnelStep.HYY_CARD)
    cardOf(libLayouter, HuangYueyingID)?.onClickCard()
  },
})

export const useNewHero = guide<[Card]>({
  isDue: isNewHeroDue,
  at: card => card.btnUse,
  text: 'newbie_text_13_1',
  model: LORD,
  above: 400,
  tapped(card) {
    count(FunnelStep.HYY_CLICK_USE)
    card.onClickUse()
  },
})

export const placeNewHero = guide<[Card]>({
  isDue: slot => slot.isEmpty(),
  at: slot => slot.node.find('NewbieArea'),
  text: 'newbie_text_13_1',
  model: LORD,
  // beside the card that is held up
  above: slot => heroes()!.chooseNode.worldPos.y - slot.node.find('NewbieArea')!.worldPos.y - 128,
  tapped(slot) {
    count(FunnelStep.HYY_SEND)
    slot.onClickCard()
  },
})
const heroes = () => kv.custom.home?.getPageByIndex(TabIndex.HERO) as unknown as Heroes | null

// ── an old one rises ──

export const chooseOldHero = guide<[Heroes]>({
  isDue: isOldHeroDue,
  at({ formLayouter }) {
    const card = cardOf(formLayouter, HuanggaiID)
    return card?.args.selected ? null : card?.node.find('NewbieArea') // the next guide is at its buttons
  },
  text: 'newbie_text_15_1',
  model: LORD,
  above: -450,
  begins: toTop,
  tapped({ formLayouter }) {
    count(FunnelStep.HG_CARD)
    cardOf(formLayouter, HuanggaiID)?.onClickCard()
  },
})

export const openUpgrade = guide<[Heroes]>({
  isDue: () => !has(NewbieFlag.UP_HUANGGAI) && canRise(HuanggaiID),
  at: ({ formLayouter }) => cardOf(formLayouter, HuanggaiID)?.btnUpgrade,
  above: -450,
  tapped({ formLayouter }) {
    count(FunnelStep.HG_UPGRADE_BTN)
    cardOf(formLayouter, HuanggaiID)?.onClickUpgrade()
  },
})

/** All about one hero. */
export interface Detail {
  args: { info: HeroEntry }
  btnUpgrade: Node
}
export const upgrade = guide<[Detail]>({
  isDue({ args, btnUpgrade }) {
    const isDue =
      args.info.id === HuanggaiID && !has(NewbieFlag.UP_HUANGGAI) && btnUpgrade.active && canRise(HuanggaiID)
    if (!isDue) void gb.NewbieHelper.hideNewbie()
    return isDue
  },
  at: detail => detail.btnUpgrade,
  above: -450,
  begins: () => void (gb.HomeNewbie.instance.uppingHuanggai = true),
})

// ── the next fight ──

const isReadyToFight = () => has(NewbieFlag.UP_HUANGGAI) && !has(NewbieFlag.CHALLENGE_2)

export const openChapter = guide({
  isDue: () =>
    !!kv.custom.home && !gb.HomeNewbie.instance.cardDetailShowing && !isAt(TabIndex.CHALLENGE) && isReadyToFight(),
  at: () => tabNode(TabIndex.CHALLENGE),
  after: [CHECKIN, JUNSHI_LEVEL_UP, CHAPTER_NOTICE],
  text: 'newbie_text_16_1',
  model: LORD,
  above: 220,
  tapped() {
    count(FunnelStep.TAB_CHALLENGE)
    return openTab(TabIndex.CHALLENGE)
  },
})

export const challenge = guide({
  isDue: () => isAt(TabIndex.CHALLENGE) && isReadyToFight(),
  at: () => kv.custom.pageChallenge?.node.find('Challenge/NewbieArea'),
  text: 'newbie_text_17_1',
  model: LORD,
  above: 300,
  more: {
    maskOpacity: 255,
    maskNonCenterCb() {
      void gb.NewbieHelper.hideNewbie()
      gb.NewbieHelper.setNewbieFlag(NewbieFlag.CHALLENGE_2)
      count(FunnelStep.HOME_CHALLENGE_CANCEL)
    },
  },
})
