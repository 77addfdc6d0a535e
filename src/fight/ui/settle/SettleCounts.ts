import { Component, type Label, type ProgressBar, register, stopTweens, tween } from '#engine'
import { gb } from '#game/gb'

export const ALL_WAVES = 20
const LONGEST = 1 // s, to count up all of them

interface Result {
  level: number // waves reached
  exp: number // before the fight
  addExp: number
  rank: number // per cent of the players beaten
}

/** The numbers of a result: they roll up from nothing. */
export class SettleCounts extends Component {
  wave: Label | null = null
  rank: Label | null = null
  gain: Label | null = null
  lordLevel: Label | null = null
  lordExp: Label | null = null
  lordBar: ProgressBar | null = null
  private result: Result | null = null
  private readonly rolling = { share: 0 }

  reset(result: Result): void {
    this.result = result
    this.stop()
    this.draw(0)
    this.rank!.text = `${result.rank}%`
    this.gain!.text = `+${result.addExp}`
  }

  /** Settles when all numbers have arrived; false when they were stopped. */
  countUp(): Promise<boolean> {
    const seconds = (LONGEST * Math.max(this.result!.level, 1)) / ALL_WAVES
    return this.roll(seconds, share => this.draw(share))
  }
  private draw(share: number): void {
    const { level, rank, exp, addExp } = this.result!
    const wave = Math.floor(level * share)
    this.wave!.text = wave < ALL_WAVES ? `${wave}` : 'MAX'
    this.rank!.text = `${Math.ceil(rank * share)}%`
    this.drawLord(exp + addExp * share)
  }

  /** The fight has brought so many times the experience. */
  multiply(times: number): void {
    const { exp, addExp } = this.result!
    this.gain!.text = `+${addExp * times}`
    void this.roll(0.35, share => this.drawLord(exp + addExp * (1 + (times - 1) * share)))
  }

  private roll(seconds: number, draw: (share: number) => void): Promise<boolean> {
    const { rolling } = this
    rolling.share = 0
    return tween(rolling).to(seconds, { share: 1 }, 'linear', draw).start().done
  }
  private stop(): void {
    stopTweens(this.rolling)
  }
  override onDestroy(): void {
    this.stop()
  }

  private drawLord(experience: number): void {
    const exp = Math.ceil(experience)
    const { junshi_level } = gb.Database
    const level = junshi_level.calcLevel(exp)
    const into = exp - (junshi_level.getLevelExp(level) ?? 0)
    const need = junshi_level.getUpgradeExp(level)
    const isTop = need < 0
    this.lordLevel!.text = `${level}`
    this.lordExp!.text = `${into}/${need}`
    this.lordExp!.node.active = !isTop
    this.lordBar!.value = isTop ? 1 : into / need
  }
}
register({ SettleCounts })
