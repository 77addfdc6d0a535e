import { register, Sprite } from '#engine'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'

const icons: Record<string, string> = { maxHp: 'life', atk: 'attack' }

/** One thing that a pet gives to its side. */
export class FightPetIconAttr extends UIBase {
  override async show({ key, value }: { key: string; value: number }): Promise<void> {
    const icon = icons[key]
    this.getChildComponent('Icon', Sprite).frame = icon ? `Textures/Fight/UI/Icon/${icon}` : ''
    this.write('Value', `+${gb.MiscHelper.formatFloat(100 * value)}%`)
  }
}
register({ FightPetIconAttr })
