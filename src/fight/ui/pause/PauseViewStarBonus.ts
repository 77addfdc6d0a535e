import { Label, register } from '#engine'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'

/** What so many stars add to a hero. */
export class PauseViewStarBonus extends UIBase {
  apply(index: number): void {
    const bonus = 100 * gb.Database.fight_config.getStarBonus() * (index + 1)
    this.getChildComponent('Count', Label).text = String(index + 1)
    this.getChildComponent('Bonus/Value', Label).text = `${gb.MiscHelper.formatFloat(bonus)}%`
  }
}
register({ PauseViewStarBonus })
