import { Animation, Label, register, Sprite, stopTweens, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { ModelSlot } from '#game/ui/ModelSlot'
import { onTap } from '#game/ui/onTap'
import { patiently, playClip } from '#game/ui/playClip'
import { showRewards } from '#game/ui/rewards'
import { shareFor } from '#game/ui/share'
import { drawGrade } from './petMarks'

interface NewPetArgs {
  petData: { id: string; grade?: number; subGrade?: number }
  hideCloseLabel?: boolean
  onAnimDone?(): void // its name stands
  onShared?(): void // and the reward has come
}

const FADE = 0.5 // seconds
const PLATE_FADE = 0.3
const UPRIGHT = { x: 0, y: 0, z: 0 }

/** Presents a pet of a kind that is new to the player, and rewards him once for telling his friends. */
export class NewPetAnimation extends UIBase {
  private args!: NewPetArgs
  private shared = false

  override async init(): Promise<void> {
    onTap(this.part('shareNode/Button'), () => this.share())
  }

  /** Settles when its name stands. */
  override async show(args: NewPetArgs): Promise<void> {
    const mine = latest(this)
    this.args = args
    this.shared = false
    this.node.active = true
    await this.checkInit()
    const { id, grade = 1, subGrade } = args.petData
    const { pet } = gb.Database
    for (const name of ['shareNode', 'closeLabel', 'aboveNode']) this.part(name).active = false
    const name = this.getChildComponent('rewardNode/Texts/nameText', Label)
    name.text = pet.getName(id)
    name.color = pet.getGradeColor(grade)
    const texts = this.part('rewardNode/Texts')
    stopTweens(texts)
    texts.opacity = 0

    const figure = this.getChildComponent('petRoot/Model', ModelSlot)
    figure.clear()
    await patiently(figure.show({ modelId: pet.getModel(id), scale: 1, eulerAngles: UPRIGHT }))
    if (!mine()) return
    await playClip(this.getChildComponent('petRoot', Animation))
    if (!mine()) return
    await tween(texts).to(FADE, { opacity: 255 }).start().done
    if (!mine()) return
    this.offerShare()
    this.part('closeLabel').active = !args.hideCloseLabel
    this.showPlate(id, grade, subGrade)
    args.onAnimDone?.()
  }

  override async hide(): Promise<void> {
    latest(this)
    this.node.active = false
  }

  hasShared(): boolean {
    return this.shared
  }

  private showPlate(id: string, grade: number, subGrade?: number): void {
    const plate = this.part('aboveNode')
    drawGrade(this.part('aboveNode/Grade'), grade, subGrade)
    this.getChildComponent('aboveNode/Rarity', Sprite).frame = gb.Database.pet.getRarityIcon(id)
    stopTweens(plate)
    plate.active = true
    plate.opacity = 0
    tween(plate).to(PLATE_FADE, { opacity: 255 }).start()
  }

  // ── friends hear of it ──

  private offerShare(): void {
    if (!gb.memory.canShare()) return
    this.part('shareNode').active = true
    const reward = gb.Database.common.getValue('share_new_pet_reward')
    void this.getChildComponent('shareNode/Button/RewardCell', RewardCell).show(reward)
  }

  /** Another pet may be shown by the time that the reward comes. */
  private async share(): Promise<void> {
    const { args } = this
    const { id } = args.petData
    const picture = gb.Database.share.getImageURL('get_pet', id)
    const answer = await shareFor('share_new_pet', picture, '', () => gb.Protocol.getSharePetRewards(id))
    if (!answer) return
    gb.memory.refresh(answer.info)
    void showRewards({ rewards: answer.rewards })
    if (!this.isValid || this.args !== args) return
    this.shared = true
    this.part('shareNode').active = false
    args.onShared?.()
  }
}
register({ NewPetAnimation })
