// Pictures of rewards, heroes and players, and how wide each is in which list. The newest request for a sprite wins.
import { assets, type Node, type Sprite } from '#engine'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'

const ITEM = 'Textures/Home/Item'
const REWARD_LIST = 'reward_list'

const icons: Partial<Record<string, string | ((id: string) => string | undefined)>> = {
  gold: `${ITEM}/gold_0`,
  diamond: `${ITEM}/gem_0`,
  exp: `${ITEM}/exp`,
  jingshi: `${ITEM}/jingshi`,
  medal: `${ITEM}/medal`,
  xinghun: `${ITEM}/xinghun_0`,
  score: `${ITEM}/score`,
  warpath_coin: `${ITEM}/score`,
  skill: id => `${ITEM}/skill_piece_${id}`,
  item: id => gb.Database.item.getIconPath(id),
  frame: id => gb.Database.head_frame.getImagePath(id),
}

export function getRewardIconPath(reward: RewardEntry): string | null {
  const icon = icons[reward.type]
  if (!icon) {
    kv.error('load reward icon failed', reward)
    return null
  }
  const path = typeof icon === 'string' ? icon : icon(reward.id)
  if (path) return path
  kv.error('bad reward icon path:', reward)
  return null
}

export async function loadRewardIcon(sprite: Sprite | null, reward: RewardEntry, list = REWARD_LIST): Promise<void> {
  const path = getRewardIconPath(reward)
  if (path) await setIcon(sprite, path, list)
}

/** False when there is no such picture, or it came too late for the sprite. */
export async function setSpriteFrame(sprite: Sprite | null | undefined, path: string): Promise<boolean> {
  if (!sprite?.isValid) return false
  const mine = latest(sprite)
  const frame = await loadFrame(path)
  if (!frame || !mine()) return false
  sprite.frame = frame
  return true
}

/** No picture from now on, whatever was under way. */
export function clearSprite(sprite: Sprite): void {
  latest(sprite)
  sprite.frame = ''
}

/** `icon` names the row of the icon table, where that is not the picture itself. */
export async function setIcon(sprite: Sprite | null, path: string, list = REWARD_LIST, icon = path): Promise<void> {
  if (await setSpriteFrame(sprite, path)) setIconSize(sprite!, sprite!.frame, icon, list)
}

/** As wide as the list wants it, and as high as the picture is then. */
export function setIconSize({ node }: Sprite, frame: string, icon: string, list: string): void {
  const width = gb.Database.icon.getWidth(icon, list)
  const picture = assets.get('frame', frame)
  if (!width || !picture) return
  node.w = width
  node.h = (width * picture.h) / picture.w
}

export function getIconScale(frame: string, icon: string, list: string): number {
  return gb.Database.icon.getWidth(icon, list)! / assets.get('frame', frame)!.h
}

const widthOf = (icon: string) => (card: Node, list: string) => {
  card.scale = gb.Database.icon.getWidth(icon, list)! / card.w
}
export const setCardWidth = widthOf('HeroCard')
export const setPetCardWidth = widthOf('Pet')

// ── by name; null when there is no such picture ──

export const getAttrIconPath = (attribute: string): string => `Textures/Home/Attr/${attribute}`
export const loadHeroAvatar = (name: string) => kv.res.aLoadSpriteFrame(`Textures/Home/Hero/${name}`)
/** Onto a small card; the portraits are drawn for large ones. */
export async function drawHeroHead(head: Sprite | null, id: string, skin = 0): Promise<void> {
  const avatar = gb.Database.hero.getAvatar(id, skin)
  if (await setSpriteFrame(head, `Textures/Home/Hero/${avatar}`)) head!.node.scale = 0.5
}
export const loadSkillIcon = (id: string) =>
  kv.res.aLoadSpriteFrame(`Textures/Home/Skill/${gb.Database.entity_skill.getIcon(id)}`)
export const loadAvatar = (name: string) => kv.res.aLoadSpriteFrame(`Textures/Home/Avatar/${name}`)
export const loadHead = (url: string) => kv.res.aLoadRemoteImage(url)
export const loadHeadOrAvatar = (avatar: string) => loadFrame(getAvatarPath(avatar))

/** Of an avatar's id or a player's own picture. An address that others could misuse shows the first avatar. */
export function getAvatarPath(avatar: string): string {
  const { avatar: table } = gb.Database
  if (/^https:\/\/[^/@]+(\/|$)/i.test(avatar)) return avatar
  return table.getImagePath((kv.util.isURL(avatar) ? '1' : avatar) as '1')
}

const loadFrame = (path: string) =>
  kv.util.isURL(path) ? kv.res.aLoadRemoteSpriteFrame(path) : kv.res.aLoadSpriteFrame(path)
