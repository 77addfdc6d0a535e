import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { Label, ProgressBar, register, tween } from '#engine'
import { EventId, HuanggaiID } from '#game/constants'
import { gb } from '#game/gb'
import type { Attrs } from '#game/parts/AttrRows'
import { ModelSlot } from '#game/ui/ModelSlot'
import { UpgradeResult } from '#game/ui/UpgradeResult'

interface CardUpgradeArgs {
  heroId: string
  fromLevel: number
  toLevel: number
}
declare module '#game/ui/openPopup' {
  interface Popups {
    CardUpgrade: [args: CardUpgradeArgs]
  }
}

const DRAIN = 0.45 // seconds
const FADE = 0.35
const MODEL = { scale: 258, eulerAngles: { x: 10, y: -14, z: 0 } }

/** A hero has risen. The cards that it took run out first. */
export class CardUpgrade extends UpgradeResult<CardUpgradeArgs> {
  protected override readonly closeEvent = EventId.CLOSE_CARD_UPGRADE

  protected override draw(): [Attrs, Attrs] {
    const { heroId, fromLevel, toLevel } = this.args
    const { hero } = gb.Database
    this.write('Name', hero.getName(heroId))
    void this.getChildComponent('Model', ModelSlot).show({ modelId: hero.getModel(heroId), ...MODEL })
    return [gb.DBHelper.getHeroAttrs(heroId, fromLevel), gb.DBHelper.getHeroAttrs(heroId, toLevel)]
  }

  protected override async before(): Promise<void> {
    const { fromLevel, toLevel } = this.args
    const spent = gb.Database.hero_level.getRangeCost(fromLevel, toLevel).piece
    const node = this.part('ProgressBar')
    const bar = node.get(ProgressBar)!
    const label = node.find('Label')!.get(Label)!
    const drain = (share: number) => {
      bar.value = 1 - share
      label.text = `${spent - Math.floor(spent * share)}/${spent}`
    }
    node.active = true
    node.opacity = 255
    gb.AudioHelper.playEffect('upgrade_card_bar')
    await tween(node).to(DRAIN, {}, 'circOut', drain).start().done
    tween(node).to(FADE, { opacity: 1 }).start()
  }

  protected override skip(): void {
    super.skip()
    this.part('ProgressBar').active = false
  }

  override async hide(): Promise<void> {
    if (this.args.heroId === HuanggaiID) void statFunnel(FunnelStep.CLOSE_HG_UPGRADE)
    await super.hide()
  }
}
register({ CardUpgrade })
