/*
 * Works out which prefabs a fight needs, how many of each, and which sounds. `joinModels` and
 * `joinAudios` change the list they are given and return it, so a caller must own that list. Most
 * of the other functions translate talents, relics, souls or pets into entries, possibly with the
 * same name twice; merging those is left to the caller.
 */
import type { PetInFight, PreloadEntry, RelicEntry } from '#fight/runtime/types'
import { gb } from '#game/gb'

// What a fight must have ready: prefabs with their numbers, and sounds.

type Additions = readonly PreloadEntry[] | null | undefined

/** Adds to the list itself. What is there already grows by the count, or up to it; an absolute count never changes. */
export function joinModels(list: PreloadEntry[], additions: Additions, multiplier = 1, byMaximum = false) {
  for (const entry of additions ?? []) {
    // Say 3 are present and an entry brings 2 with a multiplier of 2: adding gives 7, while
    // `byMaximum` gives 4, the larger of 3 and 4.
    const count = entry.nonExpand ? entry.count : entry.count * multiplier
    const present = list.find(({ name }) => name === entry.name)
    // Pushed as a copy, since later calls change `count` in place and the entry may belong to a
    // constant such as `skillModels`.
    if (!present) list.push({ ...entry, count })
    else if (!present.nonExpand)
      present.count = byMaximum ? Math.max(present.count, count) : present.count + entry.count * multiplier
  }
  return list
}

/** The sounds of a model. */
export function joinAudios(list: string[], audio: Record<string, string> | null | undefined): string[] {
  for (const file of Object.values(audio ?? {})) {
    const path = `Audio/Fight/${file}`
    // A file shared by several models is listed once.
    if (!list.includes(path)) list.push(path)
  }
  return list
}

const prefabs = (folder: string, counts: Record<string, number>): PreloadEntry[] =>
  Object.entries(counts).map(([name, count]) => ({ name: `${folder}/${name}`, count }))

/**
 * A folder of prefabs, unlike the constant of the same name in heroes.ts, which is a hero's id.
 */
const LORD = 'Fight/Effects/Hero/ZhuGeLiang'
const talents = [
  prefabs(LORD, { ZhuGeliangBallBullet: 5, ZhuGeLiangBallExp: 8 }),
  prefabs(LORD, { ZhuGeLiangStone: 6, ZhuGeLiangStoneExp: 10, ZhuGeliangStoneMarker: 6 }),
]
export function interpreJunshi(): PreloadEntry[] {
  const learned = gb.memory.getJunshiTalents()
  // Talents and their prefabs are matched by position alone, so the order of `talents` must follow
  // that of `getJunshiTalents`. A talent that is missing or at level 0 adds nothing.
  return talents.flatMap((models, i) => ((learned[i]?.level ?? 0) > 0 ? models : []))
}

/** What a lord skill brings besides its own prefab. */
const skillModels: Record<string, PreloadEntry[]> = {
  2: [{ name: 'Fight/Effects/Buff/Freeze', count: 10, nonExpand: true }],
  4: [{ name: 'Fight/Effects/Area/LordLighting', count: 6 }],
}
export function interpreJunshiSkill(): PreloadEntry[] {
  const skill = gb.memory.getCurJunshiSkill()
  if (!skill || skill.level <= 0) return []
  return [{ name: gb.Database.junshi_skill.getPrefab(skill.id), count: 2 }, ...(skillModels[skill.id] ?? [])]
}

export function interpreRelicModels(relics: readonly RelicEntry[]): PreloadEntry[] {
  const { relic } = gb.Database
  const models = relics.flatMap(({ id }) => relic.getPreload(id) ?? [])
  // Counts copies: the same relic held twice is two entries and raises the number of bullets
  // twice.
  const held = (id: string) => relics.filter(entry => entry.id === id).length
  const ahead = held(relic.lordForwardBullet)
  const aside = held(relic.lordSideBullet)
  const again = held(relic.lordContinueShoot)
  // Without any of the three relics no bullets are added here. With one of each it is (1 + 1 + 2)
  // * 2 * 5 = 40, as the side relic counts for two bullets and the repeat relic doubles the whole.
  if (ahead + aside + again)
    models.push({ name: `${LORD}/ZhuGeliangBullet`, count: (1 + ahead + 2 * aside) * (again + 1) * 5 })
  return models
}

export function interpreSoulModels(souls: readonly { id: string; level: number }[]): PreloadEntry[] {
  const { soul, soulSkill } = gb.Database
  return souls.flatMap(({ id, level }) =>
    soul.getSkills(id).flatMap(skill => (soulSkill.getLevel(skill, level) > 0 ? soulSkill.getPreload(skill) : [])),
  )
}

/** Those to add to the others, and those of which the largest count serves all. */
export function interprePetModels(pets: readonly PetInFight[]): [adding: PreloadEntry[], shared: PreloadEntry[]] {
  const { pet, pet_skill } = gb.Database
  // Skills open by their position: grade 2 opens the first, grade 3 the first two, and grade 1
  // none.
  const open = pets.flatMap(({ id, grade }) => pet.getSkills(id).filter((_, slot) => grade >= slot + 2))
  return [
    open.flatMap(skill => pet_skill.getPreload(skill) ?? []),
    open.flatMap(skill => pet_skill.getPreloadNonDuplicate(skill) ?? []),
  ]
}

export function interprePetAudios(pets: readonly PetInFight[], audios: string[]): string[] {
  // Adds to the caller's array, so pass a fresh one, as `soundsWithPets` does.
  for (const { id } of pets) joinAudios(audios, gb.Database.model.getAudio(gb.Database.pet.getModel(id)))
  return audios
}
