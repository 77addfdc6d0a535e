import { kv } from '#framework/kv'
import { gb } from '#game/gb'

/** Tells the host's ranking of friends how far the player is. */
export function checkPostOpenData(): void {
  const env = kv.util.getMiniEnv()
  if (!env?.setUserCloudStorage) return
  const { chapter, wave } = gb.memory
  const heroes = gb.memory.getFightFormation().map(id => {
    const skin = id && gb.memory.findHeroInfo(id)?.skin
    return skin ? `${id}_${skin}` : id
  })
  const update_time = kv.main.getServerTimeS()
  const KVDataList = [
    { key: 'stage', value: JSON.stringify({ chapter, wave, heroes }) },
    { key: 'rank', value: JSON.stringify({ wxgame: { score: 20 * chapter + wave, update_time } }) },
  ]
  kv.debug('setUserCloudStorage', JSON.stringify(KVDataList))
  const report = (outcome: string) => (answer: unknown) => kv.debug('setUserCloudStorage', outcome, answer)
  env.setUserCloudStorage({
    KVDataList,
    success: report('success'),
    fail: report('fail'),
    complete: report('complete'),
  })
}
