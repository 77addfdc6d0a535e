import { Animation, Label, register, Sprite } from '#engine'
import { onTap } from '#game/ui/onTap'
import { type BoxView, FightViewBase } from './FightViewBase'

/** Over the fights of a chapter. */
export class FightView extends FightViewBase {
  protected override initWater(): void {
    this.water = this.findChild('UI/WaterArea/Left/Water')
    this.bottle = this.getChildComponent('UI/WaterArea/Left/Water/Bottle', Animation)
    this.bottleWater = this.getChildComponent('UI/WaterArea/Left/Water/Bottle/Full', Sprite)
    this.waterLabel = this.getChildComponent('UI/WaterArea/Left/Water/Bottle/Value', Label)
    this.waterHint = this.findChild('UI/WaterArea/Left/Water/Hint')
    onTap(this.water, () => this.toggleWaterHint())
  }
  protected override initElements(): void {
    this.topContainer = this.findChild('UI/Info/Container')
    this.pauseBtn = this.findChild('UI/Info/Container/Pause')
    this.coinLbl = this.getChildComponent('UI/Info/Container/Coin/Value', Label)
    this.progressNormalLbl = this.getChildComponent('UI/Info/Container/Progress/Normal', Label)
    this.progressBoss = this.findChild('UI/Info/Container/Progress/Boss')
    this.progressBossLbl = this.getChildComponent('UI/Info/Container/Progress/Boss/Text', Label)
    this.progreesSpr = this.getChildComponent('UI/Info/Container/Progress/Progress', Sprite)
    this.boxView = this.findChild('Box')!.need<BoxView>('BoxView')
    this.boxBg = this.findChild('Box/BoxBg')
    onTap(this.pauseBtn, () => this.onPause())
    onTap(this.findChild('Box/BoxBg/Event'), () => this.onClickBoxEntry())
    this.initSpeedup()
  }
}
register({ FightView })
