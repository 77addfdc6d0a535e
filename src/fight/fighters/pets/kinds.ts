import { chance } from '#fight/runtime/random'
import { _PetBase, type Blow } from './_PetBase'
import { enterCD, setDisable } from './status'

/** Rests after each skill. Some need luck to come: each turn, or each blow of a friend, is a new chance. */
export abstract class RestingPet extends _PetBase {
  protected readonly comesWith: 'time' | 'blows' = 'time'
  // places in the numbers of its first skill
  protected readonly rest: number = 0 // ms
  protected readonly luck: number | null = null

  setDefaultPetStatus(): void {
    this.petStatus = { cding: false, cd: this.restTime, cdMax: this.restTime }
  }
  private get restTime(): number {
    return this.skill1Attr![this.rest]!
  }
  override checkStatus(): void {
    if (this.comesWith === 'time') this.help()
  }
  override onEntityUnderNormalAttack({ attacker, target }: Blow): void {
    if (this.comesWith === 'blows' && this.isSameSide(attacker)) this.help(target)
  }
  protected override isReady(): boolean {
    return super.isReady() && (this.luck === null || chance(this.skill1Attr![this.luck]!))
  }
  protected override spend(): void {
    enterCD(this, this.restTime)
  }
}

/** Has one skill for the whole fight. */
export abstract class OncePet extends _PetBase {
  protected override readonly kind = 'disabled'

  setDefaultPetStatus(): void {
    this.petStatus = { disabled: false }
  }
  protected override spend(): void {
    setDisable(this)
  }
}

/** Never comes itself: it makes its whole side stronger, the more it sees. */
export abstract class InspiringPet extends _PetBase {
  protected override readonly kind = 'attr'

  setDefaultPetStatus(): void {
    this.petStatus = { attr: {} }
  }
}
