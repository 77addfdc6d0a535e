import { Label, type Node, register } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { AvatarCell } from '#game/parts/AvatarCell'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { share } from '#game/ui/share'
import type { ArenaRecord } from '#shared/commands/arena'
import { ArenaFormTips } from './ArenaFormTips'
import { ArenaList, canFight, drawCost } from './ArenaList'
import { ArenaLogic } from './ArenaLogic'

declare module '#game/ui/openPopup' {
  interface Popups {
    ArenaRecords: []
  }
}

const UNITS = ['arena_records_day', 'arena_records_hour', 'arena_records_minute', 'arena_records_second']
const GAINED = { color: '#78E41E', outlineColor: '#1E6B3A', shadowColor: '#1E6B3A' }
const LOST = { color: '#E92541', outlineColor: '#FFF6E0', shadowColor: '#FFF6E0' }

/** Past fights. What was lost can be revenged once. */
export class ArenaRecords extends ArenaList<ArenaRecord> {
  protected override async load(): Promise<ArenaRecord[] | null> {
    const answer = await gb.Protocol.arenaGetRecords(true)
    if (!answer) return null
    ArenaLogic.instance.recordInfo = answer
    gb.memory.refresh(answer.info)
    return answer.list
  }

  protected override drawItem(node: Node, record: ArenaRecord): void {
    const { opp_id, t, delta, win, revenge } = record
    this.getChildComponent('Content/Tips', ArenaFormTips).bind(node.first(AvatarCell)!, opp_id)
    const ago = gb.TimeHelper.formatBefore(kv.main.getServerTimeS() - t, UNITS)
    node.find('Time')!.get(LocalizeLabel)!.setFormatString(ago)
    const text = `${delta < 0 ? '-' : '+'}${Math.abs(delta)}`
    Object.assign(node.find('Delta')!.get(Label)!, { text, ...(delta < 0 ? LOST : GAINED) })

    const [shares, revenges] = [node.find('Share')!, node.find('Revenge')!]
    shares.active = win && gb.memory.canShare()
    revenges.active = !win && !revenge
    drawCost(revenges, gb.Database.common.getValue('arena_revenge_ticket'))
    onTap(shares, () => this.share(record))
    onTap(revenges, () => this.revenge(record))
  }

  private async revenge(record: ArenaRecord): Promise<void> {
    if (!canFight()) return
    const rival = await gb.Protocol.arenaLookOther(record.opp_id, true)
    if (!rival || !this.isValid || this.dying) return
    await openPopup('ArenaFightForm', { opponent: { ...record, ...rival }, isRevenge: true })
  }
  private async share({ id }: ArenaRecord): Promise<void> {
    const picture = await gb.Protocol.arenaGetRecordShareURL(id)
    if (picture) await share('share_arena', picture.url)
  }
}
register({ ArenaRecords })
