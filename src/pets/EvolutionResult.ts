import { Particles, tween } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { TweenTag } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from '#game/parts/PetCard'
import type { PetCardArgs } from '#game/parts/PetCardArgs'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { PetLogic } from '#game/pets/PetLogic'
import { once } from '#game/ui/once'
import { onTap } from '#game/ui/onTap'
import { showRewards } from '#game/ui/rewards'

interface EvolutionResultArgs {
  rewards?: RewardEntry[]
  onHide?(): void
}

const SHINE = 1 // seconds
const HIDDEN = 0.15 // behind the flash

/** Pets have evolved: cards melt into the light, it flashes, and then it is seen what has become of them. */
export abstract class EvolutionResult<Args extends EvolutionResultArgs> extends UIBase {
  args!: Args

  protected abstract readonly sound: string
  protected abstract drawResult(): void
  protected abstract getMaterials(): PetCardArgs[]
  /** Until it flashes. */
  protected abstract melt(): Promise<void>
  protected abstract showResult(): Promise<void>

  override async init(): Promise<void> {
    onTap(this.part('Result/Close'), () => this.hide(), { zoom: 0 })
  }

  override async show(args: Args): Promise<this> {
    this.args = args
    await this.checkInit()
    const materials = this.getMaterials()
    const row = this.getChildComponent('Progress/Materials', Layouter)
    row.init({ onRender: (node, i) => void node.get(PetCard)!.show(materials[i]!) })
    row.refresh(materials.length)
    this.showParts({ Progress: true, Result: false, 'Result/Close': false, 'Result/CloseTips': false })
    for (const path of ['Mask', 'Progress/BottomLight', 'Progress/TopLight']) this.part(path).opacity = 0
    this.drawResult()
    void this.run()
    return this
  }
  override async hide(): Promise<void> {
    if (!this.isValid) return
    this.kill()
    this.args.onHide?.()
  }

  private async run(): Promise<void> {
    if (!(await this.wait(0.1))) return
    gb.AudioHelper.playEffect(this.sound)
    for (const particles of this.node.all(Particles)) particles.play()
    tween(this.part('Progress/BottomLight')).to(SHINE, { opacity: 255 }).start()
    await this.melt()
    if (!this.isValid) return
    void PetLogic.instance.commonFlashEffect(this.part('Progress/TopLight'), this.part('Mask'))
    if (!(await this.wait(HIDDEN))) return
    for (const particles of this.node.all(Particles)) particles.stop()
    this.part('Progress').active = false
    if (!(await this.wait(HIDDEN))) return
    this.part('Result').active = true
    await this.showResult()
  }

  /** False when it was closed meanwhile. */
  protected async wait(seconds: number): Promise<boolean> {
    await kv.util.delay(seconds)
    return this.isValid
  }
  protected showParts(parts: Record<string, boolean>): void {
    for (const [path, on] of Object.entries(parts)) this.part(path).active = on
  }
  /** The button that skips stays after the end: who taps it then gets nothing more. */
  protected readonly showRewards = once(() => void showRewards({ rewards: this.args.rewards ?? [] }))

  /** From now on a tap closes it. */
  protected offerClose(): void {
    this.showParts({ 'Result/Close': true, 'Result/CloseTips': true })
    const tips = this.part('Result/CloseTips')
    tips.opacity = 1
    tween(tips, TweenTag.PET_EVOLUTION).to(0.3, { opacity: 255 }).start()
  }
}
