/*
 * Plays the two appearances of a pooled figure. Arriving, it goes through the states in order: a
 * tween drops it, land() starts the wait, and update() counts the wait, the growth and the light
 * before calling onSixEarEnd(). Fleeing, it stays in Done and a tween alone moves it, after the
 * guide if the player hasn't seen it. Both ways end in hide(), which also answers the end of the
 * fight.
 */
import { Animation, Component, Particles, register, type Tween, tween } from '#engine'
import { _EffectParam, type EffectSettings } from '#fight/effects/_EffectParam'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { kv } from '#framework/kv'
import { EffectSimulationType, UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { showTime } from '../clocks'
import { fight } from '../current'
import { Events } from '../enums'
import type { FightPresent } from './FightPresent'

const SMALL = 1.25 // how large it falls from the sky
const SKY = 35 // m

/**
 * The order of an arrival. Each step is entered through begin(), which sets the clock back to 0.
 */
enum State {
  Dropping,
  Landed,
  Growing,
  Light,
  Done,
}

/**
 * The Six-Ears shows itself: it falls from the sky, grows and turns into one of the player's own heroes; beaten, it
 * runs. The fighter that it becomes keeps its own time by the same settings.
 */
export class SixEar extends Component {
  private entity: _FighterBase | null = null
  private animation: Animation | null = null
  private skelotonAnimation: Animation | null = null // spelt so everywhere
  private enterParticle: Particles[] = []
  private exitParticle: Particles[] = []
  private tween: Tween | null = null
  private hidden = true
  private pause = false

  private state = State.Done
  private time = 0 // s in this state, as the next three
  private waitTime = 0
  private scaleTime = 0
  private transformTime = 0
  private fromScale = SMALL
  private toScale = SMALL
  private scaleSpeed = 0 // a second
  private precolumnShowed = false

  show(fighter: _FighterBase, mode: 0 | 1): void {
    // Subscribed anew for each show; hide() removes all three, so a figure resting in the pool
    // hears nothing.
    kv.event.on(Events.onPause, this.onPause, this)
    kv.event.on(Events.onResume, this.onResume, this)
    kv.event.on(Events.onFightEnd, this.hide, this)
    this.hidden = false
    this.pause = false
    this.entity = fighter
    this.animation = this.node.get(Animation)
    // The node has an Animation of its own for the light; the first one found on another node
    // moves the body.
    this.skelotonAnimation = this.node.all(Animation).find(a => a.node !== this.node) ?? null
    this.enterParticle = this.node.find('EnterParticle')?.all(Particles) ?? []
    this.exitParticle = this.node.find('ExitParticle')?.all(Particles) ?? []
    this.animation?.play('liuerNormal')
    if (mode === 0) this.enter()
    else this.exit()
  }

  private onPause(): void {
    this.pause = true
    this.animation?.pause()
  }
  private onResume(): void {
    this.pause = false
    this.animation?.resume()
  }

  /** Goes back to its pool, once a show. */
  hide(): void {
    // The end of the fight, the end of the run and the handover can all lead here, and the node
    // may go back just once.
    if (this.hidden || !this.node.isValid) return
    this.hidden = true
    this.state = State.Done
    kv.event.targetOff(this)
    this.tween?.stop()
    for (const particles of [...this.enterParticle, ...this.exitParticle]) {
      particles.stop()
      particles.clear()
    }
    kv.pool.put(this.node)
  }

  // ── it comes ──

  private enter(): void {
    const settings = gb.Database.fight_config
    const growth = settings.getSixEarsScaleTime() / 1000
    this.node.active = true
    this.begin(State.Dropping)
    this.setSize(SMALL)
    this.toScale = this.entity!.bodyScale
    this.node.rot = { x: 0, y: 0, z: 0 }
    // A quarter of the growth time is spent waiting on the ground, the rest growing: 2000 ms give
    // 0.5 s and 1.5 s.
    this.waitTime = growth * 0.25
    this.scaleTime = growth * 0.75
    // Needs toScale and scaleTime from above. Growing from 1.25 to 2 in 1.5 s makes 0.5 a second.
    this.scaleSpeed = (this.toScale - SMALL) / this.scaleTime
    this.transformTime = (settings.getSixEarsLightTime() / 1000) * 0.5
    this.node.setPos(0, SKY)
    this.tween = tween(this.node)
      .to(settings.getSixEarsEnterTime() / 1000 / fight.speed, { y: 0 })
      .call(() => this.land())
      .start()
    this.skelotonAnimation?.play('Idle')
    for (const particles of this.enterParticle) particles.play()
  }

  private land(): void {
    const pos = { x: 0, y: 0, z: this.node.z }
    showEffect('GroundSmoke', { pos, size: 2.5 * this.node.scale })
    this.begin(State.Landed)
    const light = this.animation?.state('liuerLight')
    // Stretches the clip over the growth time: with 2000 ms at speed 1 it plays at 0.5, so one
    // second of clip lasts two.
    if (light) light.speed = (fight.speed * 1000) / gb.Database.fight_config.getSixEarsScaleTime()
    this.animation?.play('liuerLight')
  }

  override update(dt: number): void {
    if (this.pause || this.hidden) return
    // All later steps count this converted time and not the raw dt, which lets them follow the
    // speed of the fight.
    this.time += showTime(dt)
    if (this.state === State.Landed && this.time >= this.waitTime) {
      this.begin(State.Growing)
      this.precolumnShowed = false
    }
    // Plain ifs, not a chain: growth begins in the very frame in which the wait ends.
    if (this.state === State.Growing) this.grow(showTime(dt))
    if (this.state === State.Light && this.time >= this.transformTime) {
      // Put away first, which sets Done, so the fighter is called once and takes over with the
      // figure gone.
      this.hide()
      this.entity!.onSixEarEnd()
    }
  }

  private grow(seconds: number): void {
    // Adds to the size of the last frame and stops exactly at toScale, however long the frame was.
    this.setSize(Math.min(this.toScale, this.fromScale + this.scaleSpeed * seconds))
    const look = { pos: this.node.pos, size: 2 * this.toScale, simulation: EffectSimulationType.ByFightSpeed }
    // The ring comes once, at three quarters of the growth: after 1.125 s of 1.5.
    if (!this.precolumnShowed && this.time >= 0.75 * this.scaleTime) {
      this.precolumnShowed = true
      showEffect('BecomeHeroRing', look)
    }
    if (this.time < this.scaleTime) return
    this.begin(State.Light)
    showEffect('BecomeHero', { ...look, objectNodes: ['Column'], scaleNodes: ['Column'] })
  }

  private begin(state: State): void {
    this.state = state
    this.time = 0
  }
  private setSize(size: number): void {
    // Remembers the size as the start of the next step of growth.
    this.fromScale = this.node.scale = size
  }

  // ── it goes ──

  private exit(): void {
    const { bodyScale } = this.entity!
    const { x, z } = this.node
    // Keeps update() from running any step of an arrival while the figure flees.
    this.state = State.Done
    showEffect('DeadSmoke', { pos: { x, y: bodyScale, z }, size: 2 * bodyScale, custom: { noPause: true } })
    this.setSize(SMALL)
    const walk = this.skelotonAnimation?.state('Walk')
    if (walk) walk.speed = 2
    this.skelotonAnimation?.play('Walk')
    this.node.rot = { x: 0, y: 180, z: 0 }
    // Once the guide has been seen, the fight isn't paused and the run begins at once.
    if (gb.memory.isSysUnlockPoped(UnlockSystemType.LIUERDEAD)) this.run()
    else void this.explain()
  }

  /** The first time, the player is told what this was. */
  private async explain(): Promise<void> {
    // Kept from before the wait, so that goOn() judges the fight in which the figure fell and not
    // a later one.
    const { scope } = fight
    let told = false
    const goOn = () => {
      // goOn() can come from the guide's end, from the tap and from the null result below. The
      // first one counts; another would resume the fight and start the run again.
      if (told || scope.over) return
      told = true
      fight.resume()
      void gb.NewbieHelper.hideNewbie()
      this.run()
    }
    fight.pause()
    const at = { x: this.node.x, y: 1, z: this.node.z }
    const hole = { width: 300, height: 300 }
    const text = kv.localization.getText('liuer_text_04')
    gb.NewbieHelper.afterNewbie(goOn)
    const guide = await gb.NewbieHelper.showNewbieAt3DPos(at, hole, text, 'liuer', 0, goOn, true, -160)
    if (guide === null) goOn() // it can't be shown
  }

  private run(): void {
    const field: FightPresent = fight.presentation
    const goal = field.getAnchorPosTop() - field.hGridToMeter(12)
    const speed = gb.Database.fight_config.getSixEarsExitSpeed() * fight.speed
    // Distance over speed gives the seconds: 20 m at an exit speed of 5 in a fight at speed 2 take
    // 2 s. The distance is made positive, so it doesn't matter on which side of the goal the
    // figure stands.
    this.tween = tween(this.node)
      .to(Math.abs(goal - this.node.z) / speed, { z: goal })
      .call(() => this.hide())
      .start()
    for (const particles of this.exitParticle) particles.play()
  }
}
register({ SixEar })

function showEffect(name: string, settings: Partial<EffectSettings>): void {
  // The settings are spread last, so they win over the prefab path built from the name.
  const param = _EffectParam.get().reset({ prefab: `Fight/Effects/Common/${name}`, ...settings })
  fight.presentation.showCommonEffectV2(param)
}
