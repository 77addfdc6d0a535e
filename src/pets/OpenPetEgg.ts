import { Animation, Label, register, stopTweens, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { onTap } from '#game/ui/onTap'
import { playClip } from '#game/ui/playClip'
import { fillRewards } from '#game/ui/rewardGrid'
import type { Answer } from '#shared/commands'
import { NewPetAnimation } from './NewPetAnimation'

type Hatched = Answer<'shop_buy_egg'>
interface OpenPetEggArgs {
  category: number // of the egg
  rewards: Hatched['rewards']
  newModelData: Hatched['new_model_data'] // places of those that are new to the player
  forbidSkip?: boolean
  onClose?(): void
}
declare module '#game/ui/openPopup' {
  interface Popups {
    OpenPetEgg: [args: OpenPetEggArgs]
  }
}

const LOCK = 0.5 // seconds in which a tap was meant for the shop
const FADE = 0.5
const REST = 0.5 // until the next one may come
const [LIGHT, CLOSABLE] = [0.33, 0.5] // seconds: all pets stand, then the light comes, then he may close

/** An egg hatches. Its pets come out one by one, each with a tap, and in the end all together. */
export class OpenPetEgg extends UIBase {
  private args!: OpenPetEggArgs
  private openCnt = 0 // pets that have come out
  private animating = false
  private allOpen = false
  private isLocked = true

  private list!: VirtualList
  private reveal!: NewPetAnimation

  getRewards(): Hatched['rewards'] {
    return this.args.rewards
  }

  override async init(): Promise<void> {
    this.list = this.getChildComponent('RewardList', VirtualList)
    this.reveal = this.getChildComponent('NewPetAnimation', NewPetAnimation)
    // the list would keep the taps on it for itself
    for (const node of [this.part('Bg'), this.list.node])
      onTap(node, () => void (this.isLocked || this.hide()), { zoom: 0, silent: true })
    onTap(this.part('Next'), () => this.next(), { zoom: 0, silent: true })
    onTap(this.part('Skip'), () => this.skip())
  }

  override async show(args: OpenPetEggArgs): Promise<this> {
    this.args = args
    await this.checkInit()
    void kv.util.delay(LOCK).then(() => (this.isLocked = false))
    this.showOnly()
    gb.AudioHelper.playEffect('get_reward_prompt')
    void this.hatch()
    return this
  }

  override async hide(): Promise<void> {
    if (!this.isValid) return
    gb.AudioHelper.playTap()
    this.kill()
    this.args.onClose?.()
  }

  private showOnly(...names: string[]): void {
    for (const name of parts) this.part(name).active = names.includes(name)
  }

  // ── one by one ──

  private async hatch(): Promise<void> {
    const { category } = this.args
    this.getChildComponent('EggEffect/Eggs', MultiStateNode).setState(category)
    this.getChildComponent('Shell/Eggs', MultiStateNode).setState(category)
    this.showOnly('EggEffect')
    await playClip(this.getChildComponent(`EggEffect/Eggs/${category}`, Animation))
    if (this.isValid) void this.next()
  }

  /** The next pet, or all of them after the last. */
  private async next(): Promise<void> {
    if (this.animating || this.allOpen) return
    const { rewards, newModelData } = this.args
    gb.AudioHelper.playEffect('box_icon')
    if (this.openCnt >= rewards.length) {
      await this.showAll()
      return
    }
    const isNew = newModelData.indices.includes(this.openCnt)
    const reward = rewards[this.openCnt++]!
    this.animating = true
    this.showOnly('Shell', 'Left', 'Block')
    this.write('Left/Layout/Bg/Cnt', rewards.length - this.openCnt)
    await (isNew ? this.showNew(reward) : this.showKnown(reward))
    if (!this.isValid) return
    this.animating = false
    this.part('Block').active = false
    this.part('Next').active = true
    this.part('Skip').active = !this.args.forbidSkip && rewards.length > 1
  }

  /** Over those that the player knows. */
  private skip(): void {
    const { rewards, newModelData } = this.args
    const isNew = (_: unknown, i: number) => i >= this.openCnt && newModelData.indices.includes(i)
    const next = rewards.findIndex(isNew)
    this.openCnt = next < 0 ? rewards.length : next
    void this.next()
  }

  private async showNew({ id, data }: Hatched['rewards'][number]): Promise<void> {
    await this.reveal.show({ petData: data ?? { id }, hideCloseLabel: true })
  }

  private async showKnown(reward: Hatched['rewards'][number]): Promise<void> {
    const { pet } = gb.Database
    const name = this.getChildComponent('PetCard/Name', Label)
    name.text = pet.getName(reward.id)
    name.color = pet.getGradeColor(reward.data?.grade ?? 1)
    stopTweens(name.node)
    name.node.opacity = 0
    this.part('PetCard').active = true
    const cell = this.getChildComponent('PetCard/Card/RewardCell', RewardCell)
    void cell.show(reward).then(() => {
      if (!cell.isValid) return
      // its name stands below
      cell.amount.node.active = false
      cell.findChild('IconArea/PetItem/Button/Foot')!.active = false
    })
    await playClip(this.getChildComponent('PetCard/Card', Animation))
    if (!this.isValid) return
    tween(name.node).to(FADE, { opacity: 255 }).start()
    await kv.util.delay(REST)
  }

  // ── all together ──

  private async showAll(): Promise<void> {
    const mine = latest(this)
    this.allOpen = true
    this.showOnly('Result', 'RewardList')
    fillRewards(this.list, this.getRewards(), true)
    await kv.util.delay(LIGHT)
    if (!mine()) return
    this.part('Rotate').active = true
    await kv.util.delay(CLOSABLE)
    if (mine()) this.part('Bottom').active = true
  }
}
register({ OpenPetEgg })

/** Each shows in some of its moments only. */
const parts = [
  ...['EggEffect', 'Shell', 'NewPetAnimation', 'PetCard', 'Left', 'Next', 'Skip', 'Block'],
  ...['Rotate', 'Result', 'RewardList', 'Bottom'],
]
