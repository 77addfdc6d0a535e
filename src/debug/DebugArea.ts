/*
 * Lets a tester steer a running fight from a layer above it, mostly by setting flags on the shared
 * fight object or calling its logic. onLoad ties the controls to their actions once, while refresh
 * brings whatever depends on the present fight up to date: the load time, the hero buttons and
 * their colours. Effects are played apart from the fight, on a stage that is emptied first. The
 * layer starts hidden and is switched by a button beside it.
 */
import { assets, Camera, Component, EditBox, Label, Node, register, Sprite, scene, type Vec3 } from '#engine'
import { _EffectParam } from '#fight/effects/_EffectParam'
import type { FightBg } from '#fight/effects/FightBg'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { fight } from '#fight/runtime/current'
import { FightType, PosType } from '#fight/runtime/enums'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { EffectCycleType } from '#game/constants/effects'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'

const ON = '#FFD23F'
const OFF = '#FFFFFF'
const ASIDE = 100 // metres from the lane to a side camera
const AHEAD = 10 // metres before the lord
const LEFT_OVER = 0.001 // of the hit points
const WATER = 100
const SAMPLE = '02' // the hero under whom effects are played

/**
 * Flags of the fight that are true when a kind of sound is off, so a lit button means silence.
 */
type Mute = 'disableAtkAudio' | 'disableRelicAudio' | 'disableUltimateAudio'

/**
 * The keys are node paths below this area, and each node needs a child named Toggle, whose change
 * event brings the new state. A new key therefore needs its node in the layout.
 */
const toggles: Record<string, (on: boolean) => void> = {
  Grid(on) {
    fight.debugGrid = on
    scene.find('CanvasBg')?.get<FightBg>('FightBg')?.toggleGrid()
  },
  Zone: on => void (fight.debugZone = on),
  Hero: on => void (fight.debugHero = on),
  StopEnemy: on => void (fight.debugStopEnemy = on),
  NoDamage: on => void (fight.debugNoDamage = on),
  'Cameras/Main': on => void (scene.find('Camera/MainCamera')!.active = on),
  'Cameras/Left': on => useSideCamera('LeftCamera', -1, on),
  'Cameras/Right': on => useSideCamera('RightCamera', 1, on),
}
const mutes: Record<string, Mute> = {
  Atk: 'disableAtkAudio',
  Relic: 'disableRelicAudio',
  Ultimate: 'disableUltimateAudio',
}

/** Switches and actions for testing a fight, over its screen. The switches hold for later fights, too. */
export class DebugArea extends Component {
  private heroes: Node[] = []
  private effects: string[] = []
  private current = 0

  override onLoad(): void {
    for (const [path, change] of Object.entries(toggles)) this.part(`${path}/Toggle`).on('change', change)
    for (const [name, mute] of Object.entries(mutes)) {
      const button = this.part(`DisableAudio/${name}`)
      onTap(button, () => {
        fight[mute] = !fight[mute]
        tint(button, fight[mute])
      })
      tint(button, fight[mute])
    }
    const actions: Record<string, () => unknown> = {
      'Relic/AddRelic': () => this.addRelic(),
      'Performance/Action': () => this.changePerformance(),
      'SubFront/Action': () => weaken(({ posType }) => posType === PosType.Front),
      'SubBack/Action': () => weaken(({ posType }) => posType !== PosType.Front),
      'AddWater/Action': () => fight.logic.addWater(WATER),
      'Effects/Prev': () => this.choose(-1),
      'Effects/Next': () => this.choose(1),
      'Effects/Play': () => this.play(5),
      'Effects/MovePlay': () => this.play(3),
    }
    for (const [path, action] of Object.entries(actions)) onTap(this.part(path), action)
    this.effects = assets.list('prefab', 'Fight/Effects')
    // The one button in the layout is both the first of the list and the template for the others.
    // It has to be set before refresh, which reads heroes[0].
    this.heroes = [this.part('DisableHero/Action')]
    this.refresh()
    // The button is a sibling, not a child, so it still takes taps while this area is inactive.
    onTap(this.node.parent!.find('Debug'), () => void (this.node.active = !this.node.active))
    this.node.active = false
  }
  private part(path: string): Node {
    return this.node.find(path)!
  }
  private write(path: string, text: string): void {
    this.part(path).first(Label)!.text = text
  }

  /** A fight is about to begin. */
  refresh(): void {
    // Barrier fights also show the time since the start of the game: with a loadedTime of 1234.4,
    // a client time of 10000 and a start at 1000, the line ends in "1234  /  9000".
    const sinceStart = fight.type === FightType.barrier ? `  /  ${kv.main.getClientTime() - kv.main.startTime}` : ''
    this.write('Cost', `加载耗时： ${Math.round(fight.loadedTime)}${sinceStart}`)
    const template = this.heroes[0]!
    kv.util.syncElementBySource(this.heroes, fight.usingHero, template, null, (_, button, hero) => {
      button.first(Label)!.text = gb.Database.hero.getName(hero)
      onTap(button, () => {
        fight.logic.toggleDisableHero(hero)
        this.tintHeroes()
      })
    })
    // Comes after the buttons were matched to the heroes, since tintHeroes pairs them by index and
    // expects a button for each hero.
    this.tintHeroes()
    this.showPerformance()
  }
  private tintHeroes(): void {
    for (const [i, hero] of fight.usingHero.entries()) tint(this.heroes[i]!, fight.disableHeroes.includes(hero))
  }

  private addRelic(): void {
    const id = this.part('Relic/EditBox').get(EditBox)!.text
    // An unknown id ends here with a toast and never reaches the logic of the fight.
    if (!gb.Database.relic.getRow(id)) return void gb.UIHelper.showToast(`没有遗物 ${id}`)
    const god = fight.logic.selectRelics([id])
    if (god) fight.logic.showBecomeGod(god, () => {})
  }

  private changePerformance(): void {
    kv.config.performance = kv.config.performance === Performance.High ? Performance.Low : Performance.High
    // Sent after the setting has changed, so that a listener who reads it finds the new value.
    kv.event.emit(kv.event.PERFORMANCE_CHANGED)
    this.showPerformance()
  }
  private showPerformance(): void {
    this.write('Performance', kv.config.performance === Performance.High ? '高效果' : '低效果')
  }

  // ── effects, one by one on an empty stage ──

  private choose(step: number): void {
    // Stops at both ends instead of going round: with three effects, a step on from index 2 stays
    // at 2.
    this.current = kv.util.clampNumber(this.current + step, 0, this.effects.length - 1)
    clearStage()
    this.write('Effects/Label', this.effects[this.current] ?? '')
  }
  private play(size: number): void {
    clearStage()
    const prefab = this.effects[this.current]
    const hero = fight.getPlayerByID(SAMPLE)
    // Without the sample hero in the fight there is no place to play at, so nothing is shown,
    // though the stage has been cleared by then.
    if (!prefab || !hero) return
    const rot: Vec3 = { x: 0, y: 0, z: 0 }
    const cycle = EffectCycleType.LoopWithDuration
    const settings = { prefab, pos: hero.getFoot(), rot, size, cycle, duration: 2, playOnEnd: true }
    fight.presentation.showCommonEffectV2(_EffectParam.get().reset(settings))
  }
}
register({ DebugArea })

const tint = (button: Node, on: boolean) => void (button.get(Sprite)!.color = on ? ON : OFF)

function weaken(isMeant: (fighter: _FighterBase) => boolean): void {
  for (const fighter of fight.players) {
    if (!fighter.isAlive() || !isMeant(fighter)) continue
    // A factor, not a fixed value: 5000 hit points become 5, and another press cuts those again.
    // The bar is updated afterwards to show the result.
    fighter.attribute.hp *= LEFT_OVER
    fighter.hud?.updateHp()
  }
}

function clearStage(): void {
  fight.presentation.collectAllCoins()
  fight.debugStopEnemy = true
  for (const fighter of [...fight.players, ...fight.enemies]) {
    // Neither speed and scale nor the flag above is put back here, so the fighters stay still and
    // unseen after the effect has ended.
    fighter.speed = 0
    if (fighter.visual) fighter.visual.scale = 0 // a turn would switch it on again
  }
}

/** Looks across the lane, a little ahead of the lord. It is drawn while the main camera is off. */
function useSideCamera(name: string, side: 1 | -1, on: boolean): void {
  const camera = scene.find(`SideCamera/${name}`) ?? makeSideCamera(name, side)
  // The place is worked out at each switch and doesn't follow the lord. With the lord at z -30,
  // the left camera goes to x -100 and z -40; without a lord, z is -10.
  camera.setPos(ASIDE * side, 0, (fight.lord?.z ?? 0) - AHEAD)
  camera.active = on
}
function makeSideCamera(name: string, side: 1 | -1): Node {
  const parent = scene.find('SideCamera') ?? new Node('SideCamera')
  parent.parent = scene
  const node = new Node(name)
  // Stays off until the caller has placed it, so nothing is drawn from the origin.
  node.active = false
  // The sign of the side turns the two cameras towards each other, each facing the lane between
  // them.
  node.rotY = 90 * side
  node.add(Camera).height = scene.find('Camera/MainCamera')!.get(Camera)!.height
  node.parent = parent
  return node
}
