import { Node, scene } from '#engine'
import { fillKv } from '#framework/Kavrel'
import { kv } from '#framework/kv'
import { MainBase } from '#framework/MainBase'
import { fillGb } from '#game/Globals'
import { gb } from '#game/gb'

/** The game's services for a page: all tables, a player who has a little of everything, and silence. */
export async function openGame(): Promise<void> {
  fillKv()
  kv.config.languages = ['cn']
  kv.table.setAllTables(await (await fetch('/tables.json')).json())
  fillGb({} as never)
  gb.AudioHelper = { playEffect() {}, playTap() {} } as never
  gb.memory.refresh({ gold: 12800, diamond: 1680, mgg: 0, chapter: 3, wave: 4 })
  const main = new Node('Main')
  main.add(MainBase)
  main.parent = scene
}
