import { EditBox, type Node, register, type Touch } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { receive } from '#game/ui/rewards'
import type { Answer } from '#shared/commands'

type Reply = Answer<'test'>
interface Row {
  api?: string // what the service is asked for
  after?(panel: Debug, reply: Reply): unknown // besides the changed records
  does?(): void // without the service
}

/** One for each row of the panel: its fields are what is sent. */
const rows: Record<string, Row> = {
  AddGold: { api: 'add_gold' },
  AddDiamond: { api: 'add_diamond' },
  AddExp: { api: 'add_exp' },
  AddTili: { api: 'add_tili' },
  AddHero: { api: 'add_hero' },
  AddHeroCard: { api: 'add_hero_card' },
  AddJunshiSkill: { api: 'add_junshi_skill' },
  SetStage: { api: 'set_stage' },
  SetTimeDelta: {
    api: 'set_time_delta',
    after(panel, { delta, time }) {
      panel.showDelta(delta)
      if (time) kv.main.syncServerTime(time)
    },
  },
  AddJingshi: { api: 'add_jingshi' },
  AddXinghun: { api: 'add_xinghun' },
  AddRune: { api: 'add_rune' },
  AddMedal: { api: 'add_medal' },
  ResetMaze: { api: 'reset_maze' },
  AddChallengeCnt: { api: 'add_challenge_cnt', after: (panel, { cnt }) => panel.showTries(cnt) },
  ClearAccount: { does: () => kv.storage.clear() },
  AddReward: {
    api: 'add_reward',
    after(panel, { boxes, rewards }) {
      panel.onCloseContent()
      return receive({ boxes, rewards }, { origin: 'test' })
    },
  },
}

const integer = (text: string) => Number.parseInt(text, 10) // none becomes null on the way
const fields: Record<string, [name: string, read: (text: string) => unknown]> = {
  ID: ['config_id', text => text],
  Cnt: ['cnt', integer],
  Chapter: ['chapter', integer],
  Wave: ['wave', integer],
  Delta: ['delta', integer],
  Reward: ['reward', JSON.parse],
}

const DRAGGED = 10 // units from which on a touch is no tap

/** Gives testers whatever they need: a button that can be dragged, and a panel of rows. */
export class Debug extends UIBase {
  override start(): void {
    void this.show()
  }
  override async show(): Promise<void> {
    this.node.active = true
    await this.checkInit()
  }
  override async hide(): Promise<void> {
    this.node.active = false
    this.tellAfterHide()
  }

  override async init(): Promise<void> {
    const entry = this.part('Entry')
    onTap(entry, touch => this.onClickEntry(touch))
    entry.on('touchmove', (touch: Touch) => this.onMoveEntry(touch))
    onTap(this.part('Content'), () => this.onCloseContent(), { zoom: 0 })
    onTap(this.part('Content/Event'), () => this.onEvent())
    for (const [name, row] of Object.entries(rows)) {
      const node = this.part(`Content/Layout/${name}`)
      const button = node.children.find(({ name }) => /^(Add|Set|Reset|Do)$/.test(name))!
      onTap(button, () => (row.does ? row.does() : this.send(row, node)))
    }
    this.part('Content').active = false
  }

  private onClickEntry({ x, y, startX, startY }: Touch): void {
    if (Math.hypot(x - startX, y - startY) > DRAGGED) return
    const content = this.part('Content')
    content.active = !content.active
    if (content.active) void this.showState()
  }
  private async showState(): Promise<void> {
    const now = await gb.Protocol.test('get_init_data', {})
    if (!now) return
    this.showDelta(now.time_delta)
    this.showTries(now.tz_cnt)
  }
  private onMoveEntry({ dx, dy }: Touch): void {
    const entry = this.part('Entry')
    entry.setPos(entry.x + dx, entry.y + dy)
  }
  /** What comes up next shows below it. */
  onCloseContent(): void {
    this.part('Content').active = false
  }

  showDelta(seconds = 0): void {
    this.write('Content/Layout/SetTimeDelta/CurTime', seconds)
  }
  showTries(count = 0): void {
    this.write('Content/Layout/AddChallengeCnt/Current', count)
  }

  private async send({ api, after }: Row, node: Node): Promise<void> {
    let args: object | null
    try {
      args = argsOf(node)
    } catch (error) {
      return gb.UIHelper.showToast(`${error}`)
    }
    const reply = await gb.Protocol.test(api!, args)
    if (!reply) return
    gb.memory.refresh(reply.info)
    await after?.(this, reply)
  }

  /** A box opens as if it had been won; the player gets nothing. */
  private onEvent(): void {
    const rewards = [
      { type: 'hero' as const, id: '10', cnt: 1 },
      { type: 'gold' as const, id: '', cnt: 1000 },
    ]
    this.onCloseContent()
    void gb.UIHelper.openRewardBox({ id: '1003', rewards })
  }
}
register({ Debug })

/** What stands in the fields of a row; null for a row without any. */
function argsOf(row: Node): object | null {
  const filled = row.children.flatMap(child => {
    const box = child.get(EditBox)
    const [name, read] = fields[child.name] ?? []
    return box && name && read ? [[name, read(box.text)]] : []
  })
  return filled.length ? Object.fromEntries(filled) : null
}
