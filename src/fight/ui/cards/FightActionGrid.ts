import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { Label, type Node, register, Sprite, tween } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, FightEvents } from '#fight/runtime/enums'
import type { SetupHero } from '#fight/runtime/types'
import { Draggable } from '#framework/input/Draggable'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import { drawElement } from '../elements'
import { pointAt } from '../guide'
import { FightActionBar } from '../marks/FightActionBar'
import type { FightViewBase } from '../view/FightViewBase'
import { FightActionGridStar } from './FightActionGridStar'

export type CardKind = 'hero' | 'skill'
export type CardRecord = (SetupHero & { gridType: 'hero' }) | { gridType: 'skill'; id: string; level: number }

const MOST_STARS = 5
const DIAO_CHAN = '11'
/** Their portraits are drawn for these cards. */
const ownPortraits = ['02', '03', '04']
const GUAN_YINPING = '04' // joins after the first fight

/**
 * A hero, or the lord's skill, in the row below a fight. A tap fires the ultimate, a drag onto the field pays water for a
 * star or for the skill. It hears of its hero from the moment it is made, also while it is hidden.
 */
export class FightActionGrid extends UIBase {
  data!: CardRecord
  inRow = false // else it waits for a larger formation
  view!: FightViewBase
  costValue = 0 // water; 0 when there is nothing to pay for
  energyFull = false
  dead = false
  stars: FightActionGridStar[] = []

  private hero!: Node
  private skill!: Node
  private skillOn!: Node
  private starTemplate!: Node
  private hp!: FightActionBar
  private energy!: FightActionBar
  private heroMask!: Sprite
  private skillMask!: Sprite
  private costNode: Node | null = null
  private drop: Sprite | null = null // behind the price

  apply(record: CardRecord, view: FightViewBase): void {
    this.data = record
    this.view = view
    if (!this.hasInited()) {
      void this.init()
      this.setInited(true)
    }
    this.refresh()
  }

  override async init(): Promise<void> {
    this.hero = this.findChild('Hero')!
    this.skill = this.findChild('Skill')!
    this.skillOn = this.findChild('SkillOn')!
    this.starTemplate = this.findChild('Hero/Stars/Star')!
    this.starTemplate.active = false
    this.hp = this.findChild('Hero/Bar/Hp')!.need(FightActionBar)
    this.energy = this.findChild('Hero/Bar/Energy')!.need(FightActionBar)
    this.heroMask = this.getChildComponent('Hero/Mask', Sprite)
    this.skillMask = this.getChildComponent('Skill/Mask', Sprite)
    const cost = this.findChild('Cost')
    this.costNode = cost?.active ? cost : null // hidden where nobody is deployed
    this.drop = this.findChild('Cost/Normal')?.get(Sprite) ?? null
    this.node.need(Draggable).init(
      () => this.onClick(),
      () => this.onDragBegin(),
      (touch, distance) => this.onDrag(touch, distance),
      () => this.onDragEnd(),
      () => this.onDragCancel(),
    )
    const { event } = kv
    event.on(FightEvents.ON_HP_CHANGED, this.onHpChanged, this)
    event.on(FightEvents.ON_ENERGY_CHANGED, this.onEnergyChanged, this)
    event.on(FightEvents.ON_DEAD, this.onDead, this)
    event.on(FightEvents.ON_LEVEL_UP, this.onLevelUp, this)
    event.on(FightEvents.ON_LEVEL_DOWN, this.onLevelDown, this)
    event.on(FightEvents.ON_CREATE_PHANTASM, this.onCreatePhantasm, this)
    event.on(FightEvents.ON_JUNSHISKILL_RELIC, this.refreshSkillCost, this)
  }
  override onDestroy(): void {
    kv.event.targetOff(this)
  }
  /** The finger that holds it has lost it. */
  override onDisable(): void {
    if (this.data && this.isHeld()) this.view.clearDrag()
  }

  // ── how it looks ──

  refresh(): void {
    const { data } = this
    const isHero = data.gridType === 'hero'
    this.dead = isHero && !data.alive
    this.setEnergyFull(false)
    this.node.active = true
    this.hero.active = isHero
    this.skill.active = !isHero
    if (isHero) this.drawHero(data)
    else this.drawSkill(data.id, data.level)
    this.heroMask.fill = this.skillMask.fill = 0
    this.refreshActive()
  }

  private drawHero({ id, skin, grade, attribute }: SetupHero): void {
    this.hp.show(1, 1, null, true)
    this.energy.show(0, 100, null, true)
    const level = attribute.level ?? 0
    this.setStar(level)
    this.setCost(level)
    const avatar = gb.Database.hero.getAvatar(id, skin)
    const folder = ownPortraits.includes(id) ? 'Fight/UI/Hero' : 'Home/Hero'
    drawElement(this.getChildComponent('Hero/Bg', Sprite), `Fight/UI/Grid/${grade}`)
    drawElement(this.getChildComponent('Hero/Shadow', Sprite), `Fight/UI/Grid/shadow_${grade}`)
    drawElement(this.getChildComponent('Hero/Head/Avatar', Sprite), `${folder}/${avatar}`)
  }

  private drawSkill(id: string, level: number): void {
    const { junshi_skill } = gb.Database
    drawElement(this.getChildComponent('Skill/Icon', Sprite), `Fight/UI/Skill/${junshi_skill.getIcon(id)}`)
    this.getChildComponent('Skill/Level/Value', Label).text = `Lv.${level}`
    this.refreshSkillCost()
  }

  /** In the first fight the cards come one by one. */
  refreshActive(): void {
    const { withNewbieFightFlag, newbieFight } = gb.NewbieHelper
    const { gridType, id } = this.data
    const isMet = withNewbieFightFlag(NewbieFightFlag.MEET_LORD)
    const isDue = !newbieFight() || (id !== GUAN_YINPING && (isMet || gridType === 'hero'))
    this.node.active = this.inRow && isDue
  }

  /** To its slot in a row of that many, in the middle. */
  async tweenPosition(index: number, count: number, spacing: number): Promise<void> {
    const pitch = this.node.w + spacing
    const x = (index - (count - 1) / 2) * pitch
    await tween(this.node).to(0.35, { x, y: 0, scale: 1 }, 'quadOut').start().done
  }

  /** The first level of a fight: the fighters come right after, and tell how they are. */
  begin(): void {
    if (this.inRow) this.refresh()
  }

  setStar(level: number): void {
    const { stars, starTemplate } = this
    while (stars.length < level) {
      const node = starTemplate.clone()
      node.parent = starTemplate.parent
      stars.push(node.need(FightActionGridStar))
    }
    stars.forEach((star, i) => {
      star.node.active = i < level
      star.apply()
    })
  }
  /** The last ones are new. */
  highlightStar(level: number, gained: number): void {
    const first = Math.max(0, level - gained)
    for (let i = first; i < level; i++) this.stars[i]?.highlight(i - first)
  }

  // ── what it costs ──

  /** The price of the next star; with all of them there is none. */
  setCost(cardLevel: number): void {
    const { data } = this
    if (data.gridType === 'hero') this.showCost(data.cost![cardLevel] ?? 0)
  }
  refreshSkillCost(): void {
    const { data } = this
    if (data.gridType === 'skill') this.showCost(fight.logic.getSkillCost(data.id))
  }
  private showCost(value: number): void {
    const { costNode } = this
    this.costValue = costNode ? value : 0
    if (!costNode) return
    costNode.find('Normal')!.active = value > 0
    costNode.find('Max')!.active = value === 0
    costNode.find('Normal/Value')!.get(Label)!.text = String(value)
  }

  /** Counts the stars on their way; one that fell has lost one. */
  private cardLevelOf(hero: _FighterBase): number {
    const fallen = hero.isAlive() || hero.isWaitingAutoRevive() ? 0 : 1
    return Math.max(0, hero.attribute.level + fight.logic.getPhantasmDeltaLevel(this.data.id) - fallen)
  }

  /** The share of the price that is missing darkens it. */
  override update(): void {
    const { costValue, dead, energyFull } = this
    const { config } = fight
    const missing = config && !dead && costValue ? Math.max(0, 1 - config.water / costValue) : 0
    this.heroMask.fill = energyFull ? 0 : missing
    this.skillMask.fill = missing
    if (this.drop) this.drop.grey = missing > 0
  }

  // ── what its hero tells; every fighter does, so most of it is about others ──

  private isMine(fighter: NetSyncEntity): fighter is _FighterBase {
    return fighter.type === EntityType.Player && fighter.arguments.id === this.data.id && this.data.gridType === 'hero'
  }

  onHpChanged(fighter: NetSyncEntity): void {
    if (!this.isMine(fighter)) return
    const { hp, maxHp } = fighter.attribute
    this.dead = hp <= 0
    this.hp.updateHp(hp, maxHp)
  }
  onEnergyChanged(fighter: NetSyncEntity): void {
    if (!this.isMine(fighter)) return
    const { energy, maxEnergy } = fighter.attribute
    const now = this.dead ? 0 : energy
    this.energy.updateHp(now, maxEnergy, now === 0)
    const isReady = now >= maxEnergy && this.isDiaoChanFull(fighter)
    if (isReady && !this.energyFull) this.showEnergyFullToturial()
    this.setEnergyFull(isReady)
  }
  private setEnergyFull(on: boolean): void {
    this.energyFull = this.skillOn.active = on
  }
  onDead(fighter: _FighterBase): void {
    if (!this.isMine(fighter)) return
    this.hp.updateHp(0, 1)
    this.energy.updateHp(0, 1)
  }
  onLevelUp({ owner, level }: { owner: _FighterBase; level: number }): void {
    if (!this.isMine(owner)) return
    this.onLevelDown(owner)
    this.highlightStar(owner.attribute.level, level)
  }
  onLevelDown(fighter: _FighterBase): void {
    if (!this.isMine(fighter)) return
    this.setStar(fighter.attribute.level)
    this.setCost(this.cardLevelOf(fighter))
  }
  onCreatePhantasm({ owner }: { owner: _FighterBase }): void {
    if (this.isMine(owner)) this.setCost(this.cardLevelOf(owner))
  }

  /** Her ultimate gives energy to the others, so one of them must have room for it. */
  isDiaoChanFull(fighter: _FighterBase): boolean {
    return this.data.id !== DIAO_CHAN || !fight.isAllEnergyFull(fighter.type, DIAO_CHAN)
  }

  /** The first ultimate of a player's life is pointed out. */
  showEnergyFullToturial(): void {
    if (!gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.ENERGY_FULL)) return
    void statFunnel(FunnelStep.ULTIMATE_TOTURIAL)
    void pointAt(this.node, 'newbie_text_04', 'energy_full', () => this.onClick())
  }

  // ── fingers ──

  private isHeld(): boolean {
    return this.view.isDragging(this.data.gridType, this.data.id)
  }

  /** Whether the ultimate fires is up to the hero. Another card may be on its way meanwhile. */
  onClick(): void {
    kv.event.emit(FightEvents.ON_ULTIMATE, this.data.id)
    if (!this.view.isDragging()) this.view.onDragCancel()
  }
  onDragBegin(): void {
    const { gridType, id } = this.data
    const skin = this.data.gridType === 'hero' ? this.data.skin : 0
    if (this.canDrag()) this.view.onDragBegin(gridType, id, skin)
  }
  onDrag(touch: { x: number; y: number }, distance: number): void {
    if (!this.isHeld()) return
    if (this.canDrag()) this.view.onDrag(touch, distance)
    else this.view.clearDrag()
  }
  onDragEnd(): void {
    if (!this.isHeld()) return
    if (this.canDrag()) this.view.onDragEnd()
    else this.view.clearDrag()
  }
  onDragCancel(): void {
    if (!this.isHeld()) return
    if (this.canDrag()) this.view.onDragCancel()
    else this.view.clearDrag()
  }

  canDrag(): boolean {
    const { data, costValue } = this
    const { levelStarted, levelFinishing, levelFinished } = fight.logic
    if (fight.config.water < costValue || !levelStarted || levelFinishing || levelFinished) return false
    if (data.gridType === 'skill') return true
    const hero = fight.getPlayerByID(data.id)
    const level = (hero?.attribute.level ?? 0) + fight.getPhantasmLevelDeltaByID(data.id)
    return costValue !== 0 && hero !== null && level < MOST_STARS
  }
}
register({ FightActionGrid })
