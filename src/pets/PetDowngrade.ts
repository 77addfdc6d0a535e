import { type Node, register } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { PetCard } from '#game/parts/PetCard'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { PetLogic } from '#game/pets/PetLogic'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { TabRow } from '#game/ui/TabRow'
import type { PetEntry } from '#shared/player'

interface PetDowngradeArgs {
  uid: string
}
declare module '#game/ui/openPopup' {
  interface Popups {
    PetDowngrade: [args: PetDowngradeArgs]
  }
}

const LEVEL = 0
const kinds = ['level', 'grade'] as const // of the tabs
const ROOM = 540 // units for the row of what comes back
const CARD = 0.95 // scale of its pets

/** A pet gives back what its levels cost, or the steps within its grade. */
export class PetDowngrade extends PopupBase<PetDowngradeArgs> {
  private tabs!: TabRow
  private list!: Layouter
  private previews: RewardEntry[][] = []

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/List', Layouter)
    this.list.init({ onRender: (node, i) => void this.drawEntry(node, i) })
    this.tabs = new TabRow([this.part('Content/Tabs/Level'), this.part('Content/Tabs/Grade')], tab => this.drawTab(tab))
    onTap(this.part('Content/Button'), () => this.downgrade())
  }

  protected override draw(): void {
    const pet = PetLogic.instance.getPetByUid(this.args.uid)!
    void this.getChildComponent('Content/Middle/PetCard', PetCard).show({ ...pet, type: PetCardType.PET })
    this.previews = [pet.level > 1 ? levelPreview(pet) : [], pet.subGrade > 0 ? gradePreview(pet) : []]
    this.tabs.choose(pet.level > 1 ? LEVEL : 1)
  }

  private drawTab(tab: number): void {
    const { length } = this.previews[tab]!
    const tell = (path: string, id: string) => this.write(path, kv.localization.getText(id))
    tell('Content/Tips', `pet_down_${kinds[tab]}_tips`)
    tell('Content/Disable', `pet_down_${kinds[tab]}_disable`)
    tell('Content/Button/Label', `pet_down_btn_${kinds[tab]}`)
    this.part('Content/Disable').active = !length
    this.part('Content/Button').active = length > 0
    this.list.refresh(length)
    this.list.node.scale = Math.min(1, ROOM / this.list.node.w)
  }

  /** First the pet as it will be, then what comes back. */
  private async drawEntry(node: Node, index: number): Promise<void> {
    const cell = node.get(RewardCell)!
    const entry = this.previews[this.tabs.current]![index]!
    await cell.show(entry)
    cell.petItem!.node.scale = CARD
    cell.amount.node.active = index > 0
    if (!index) void cell.petItem!.show(entry.data!)
  }

  private async downgrade(): Promise<void> {
    const answer = await gb.Protocol.petDowngrade(this.args.uid, this.tabs.current === LEVEL)
    if (!answer) return
    gb.memory.refresh(answer.info)
    void gb.UIHelper.showRewardResult({ rewards: answer.rewards })
    await this.hide(false)
  }
}
register({ PetDowngrade })

function levelPreview({ id, grade, subGrade, level }: PetEntry): RewardEntry[] {
  const { pet, pet_level } = gb.Database
  const { gold, food } = pet_level.getRangeCost(1, level)
  return [
    { type: 'pet', id, cnt: 1, data: { type: PetCardType.PET, id, grade, subGrade, level: 1 } },
    { type: 'gold', id: '', cnt: gold },
    { type: 'item', id: pet.getFood(id), cnt: food },
  ]
}

function gradePreview({ id, grade, subGrade, level }: PetEntry): RewardEntry[] {
  const spent = gb.Database.pet_evo_rule.getRangeCost(id, grade, subGrade)
  return [
    { type: 'pet', id, cnt: 1, data: { type: PetCardType.PET, id, grade, subGrade: 0, level } },
    ...spent.map(({ cnt, ...data }): RewardEntry => ({ type: 'pet', id: data.id, cnt, data })),
  ]
}
