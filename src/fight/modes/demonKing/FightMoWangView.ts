import { Label, type Node, register, tween } from '#engine'
import { FormedFightView } from '#fight/ui/view/FormedFightView'
import { onTap } from '#game/ui/onTap'
import { MoWangProgress } from './MoWangProgress'

const COUNTS = 1000 // harm a second, at least

/** Over a fight with the demon king: how hard he was hit, how angry that made him, and the time that is left. */
export class FightMoWangView extends FormedFightView {
  progress!: MoWangProgress
  rage!: Node
  rageValue!: Label
  rageHint!: Node

  protected override initElements(): void {
    this.topContainer = this.part('UI/Info/Container')
    this.progress = this.part('UI/Info/Container/Progress').need(MoWangProgress)
    this.remain = this.getChildComponent('UI/Info/Container/Progress/Time', Label)
    this.rage = this.part('UI/Info/Container/KuangBao')
    this.rageValue = this.getChildComponent('UI/Info/Container/KuangBao/Icon/Value', Label)
    this.rageHint = this.part('UI/Info/Container/KuangBao/HintBg')
    onTap(this.part('UI/Info/Container/KuangBao/Icon'), () => {
      this.rageHint.active = !this.rageHint.active
    })
    this.initSpeedup()
  }

  override getReady(slide = true): void {
    super.getReady(slide)
    this.rageHint.active = false
    this.stepChanged(0)
    this.progress.apply(COUNTS, step => this.stepChanged(step))
  }
  /** Below 0. */
  override onEnemyDamage(amount: number): void {
    this.progress.addProgress(Math.abs(amount))
  }
  private stepChanged(step: number): void {
    this.rage.active = step > 0
    this.rageValue.text = step ? `${step}` : ''
    this.rage.scale = 1.25
    tween(this.rage).to(0.2, { scale: 1 }, 'backOut').start()
  }
}
register({ FightMoWangView })
