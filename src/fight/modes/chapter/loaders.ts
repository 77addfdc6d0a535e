import { FightType } from '#fight/runtime/enums'
import type { FightSetup, LevelPlan, PreloadEntry } from '#fight/runtime/types'
import { type Loader, soundsWithPets, whole, withPets } from '#fight/setup/loading/Loader'
import { clearModels, clearPool } from '#fight/setup/loading/pools'
import {
  interpreJunshiSkill,
  interpreRelicModels,
  interpreSoulModels,
  joinAudios,
  joinModels,
} from '#fight/setup/plan/preloads'
import { gb } from '#game/gb'

export const firstLevel: Loader = {
  name: '进入副本',
  weights: whole,
  cover: 'panel',
  free: setup => clearPool(FightType.barrier, setup),
  view: 'FightView',
  background: ({ chapter }) => gb.Database.chapter.getChapterBg(Number(chapter.chapter)),
  models: (setup, level) =>
    withPets(
      setup.player.pets,
      setup.heroes.models,
      level?.models,
      interpreRelicModels(setup.relics),
      interpreSoulModels(gb.memory.getJunshiSouls()),
      sixEarModels(setup, level),
    ),
  audios: (setup, level) => soundsWithPets(setup.player.pets, setup.heroes.audios, level?.audios, sixEarAudios(setup)),
}

export const nextLevel: Loader = {
  name: '副本过场',
  weights: { model: 0.7, instantiate: 0.2, audio: 0.1 },
  cover: 'cutScene',
  free: (_, level) => clearModels(level?.monsterToClear ?? []),
  models(setup, level) {
    const models = joinModels([], level?.models)
    joinModels(models, interpreRelicModels(setup.relics))
    return joinModels(joinModels(models, sixEarModels(setup, level)), latecomers(setup, level).models)
  },
  audios: (setup, level) => [...(level?.audios ?? []), ...sixEarAudios(setup), ...latecomers(setup, level).audios],
}

// ── the Six-Ears, when it comes in that level ──

const show = [
  'Entity/LiuEr',
  ...['GroundSmoke', 'BecomeHeroRing', 'BecomeHero', 'DeadSmoke'].map(e => `Effects/Common/${e}`),
]

const modelOfSixEar = ({ six_ears: { heroId } }: FightSetup) => heroId && gb.Database.hero.getModel(heroId)

/** The hero that it copies may stand on the field, too; else no later level needs him. */
function sixEarModels(setup: FightSetup, level?: LevelPlan): PreloadEntry[] {
  const model = modelOfSixEar(setup)
  if (!model) return []
  const own = gb.memory.getFightHeroes().some(({ id }) => id === setup.six_ears.heroId)
  const models = joinModels([], gb.Database.model.getPreload(model), own ? 2 : 1)
  const after = setup.chapter.levels.find(plan => plan.level === (level?.level ?? 0) + 1)
  if (!own) after?.monsterToClear.push(...models.map(({ name }) => name))
  return joinModels(
    models,
    show.map(name => ({ name: `Fight/${name}`, count: 1 })),
  )
}
function sixEarAudios(setup: FightSetup): string[] {
  const model = modelOfSixEar(setup)
  return model ? joinAudios([], gb.Database.model.getAudio(model)) : []
}

// ── a first fight that begins before everybody is loaded ──

/** Whom a fast start leaves out. */
export const late = ['01', '04']
export const loadsFast = (): boolean => gb.memory.getChallengedCnt() === 0 && gb.memory.fastLoading

function latecomers({ heroes }: FightSetup, level?: LevelPlan) {
  const coming =
    level?.level === 2 ? heroes.lord : level?.level === 3 ? heroes.back.filter(({ id }) => id === '04') : []
  const needs = { models: [] as PreloadEntry[], audios: [] as string[] }
  if (!loadsFast()) return needs
  for (const { id, skin, preload } of coming) {
    joinModels(needs.models, preload)
    joinAudios(needs.audios, gb.Database.model.getAudio(gb.Database.hero.getModel(id, skin)))
  }
  if (level?.level === 2) joinModels(needs.models, interpreJunshiSkill())
  return needs
}
