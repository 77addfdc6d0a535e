import { entities } from '#fight/runtime/Entity'
import { kv } from '#framework/kv'
import type { Blow } from './_PetBase'
import { InspiringPet } from './kinds'
import { setAttr } from './status'

/** So much for every few: [how many, share for each, most]. */
const earned = (count: number, [each, share, most]: number[]) => Math.min(share! * Math.floor(count / each!), most!)

/** The more foes have fallen, the more life its side has, and at last the harder it strikes. */
class BingGuiHu extends InspiringPet {
  override setDefaultPetStatus(): void {
    this.petStatus = { attr: {}, count: 0 }
  }
  override onKillEnemy({ target }: Blow): void {
    const { skill1Attr, skill3Attr, skill5Attr, petStatus: status } = this
    if (!skill1Attr || this.isSameSide(target)) return
    const count = (status.count ?? 0) + 1
    status.count = count
    const maxHp = earned(count, skill1Attr)
    const isFull = maxHp >= skill1Attr[2]!
    const atk = (isFull && skill3Attr ? skill3Attr[0]! : 0) + (skill5Attr ? earned(count, skill5Attr) : 0)
    const grows = maxHp > (status.attr?.maxHp ?? 0)
    setAttr(this, this.friends(), { ...(maxHp > 0 && { maxHp }), ...(atk > 0 && { atk }) })
    if (grows) void kv.audio.playEffect('Audio/Fight/heal_loop_01')
  }
}
entities({ bingGuiHu: BingGuiHu })
