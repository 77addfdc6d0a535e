/*
 * Plays a quick evolution: six sample cards circle and shrink into the centre, then the list of
 * real results pops up. `whirl` is the shared state: tweens change its angle and radius, and
 * `place` turns the two into card positions. `drawResult` also places the cards once, so they form
 * a circle before `melt` sets them going.
 */
import { register, tween } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from '#game/parts/PetCard'
import type { PetCardArgs } from '#game/parts/PetCardArgs'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { EvolutionResult } from './EvolutionResult'

interface PetEvolutionMultiArgs {
  result: PetCardArgs[]
  rewards?: RewardEntry[]
  onHide?(): void
}
declare module '#game/ui/openPopup' {
  interface Popups {
    PetEvolutionMulti: [args: PetEvolutionMultiArgs]
  }
}

/** They stand for all that evolve. */
const samples = ['1', '5', '9', '13', '1', '5'].map((id, i) => ({ type: PetCardType.PET, id, grade: 1 + (i % 2) }))
const RADIUS = 200
const TURNS = 1080 // degrees
const PER_ROW = 5

/** A quick evolution: cards whirl into the light, and all who have evolved pop out of it. */
export class PetEvolutionMulti extends EvolutionResult<PetEvolutionMultiArgs> {
  protected override readonly sound = 'pet_evo_multi'
  private list!: VirtualList
  private readonly whirl = { angle: 0, radius: RADIUS }

  override async init(): Promise<void> {
    await super.init()
    this.list = this.getChildComponent('Result/List/ScrollView', VirtualList)
    this.list.init({ onRender: (node, i) => void node.get(PetCard)!.show(this.args.result[i]!) })
  }

  protected override getMaterials(): PetCardArgs[] {
    return samples
  }
  protected override drawResult(): void {
    this.place()
    this.list.refresh(this.args.result.length)
  }

  private place(): void {
    const { angle, radius } = this.whirl
    this.part('Progress/Materials').children.forEach((card, i) => {
      // Six cards sit 60 degrees apart. At angle 0 and radius 200, card 0 stands at 30 + 90 = 120
      // degrees, that is x = -100 and y about 173.
      const turn = ((angle + 30 + 60 * i + 90) * Math.PI) / 180
      card.setPos(radius * Math.cos(turn), radius * Math.sin(turn))
    })
  }

  protected override async melt(): Promise<void> {
    const { whirl } = this
    // Only this tween calls `place`; the radius tween below counts on it, and both end at 2
    // seconds (0.6 + 1.4).
    tween(whirl)
      .to(2, { angle: TURNS }, 'quadIn', () => this.isValid && this.place())
      .start()
    tween(whirl).wait(0.6).to(1.4, { radius: 0 }).start()
    tween(this.part('Progress/Materials')).wait(1).to(1, { opacity: 0 }).start()
    if (await this.wait(1.65)) this.part('Progress/TopLight').opacity = 255
  }

  protected override async showResult(): Promise<void> {
    gb.AudioHelper.playEffect('upgrade_card_success')
    const shown = this.list.getDisplaying()
    for (const index of shown)
      this.list
        .getItemNode(index)!
        .get(PetCard)!
        .scaleIn(index % PER_ROW)
    // The 0 covers an empty list, where `Math.max` would give -Infinity. A full row has last = 4
    // and so waits 0.05 * 4 + 0.2 = 0.4 seconds.
    const last = Math.max(0, ...shown.map(index => index % PER_ROW))
    if (!(await this.wait(0.05 * last + 0.2))) return
    this.showRewards()
    this.offerClose()
  }
}
register({ PetEvolutionMulti })
