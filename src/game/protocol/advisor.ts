import { command, merge } from './command'

const deed = { tellsLoss: true, once: true }

export const getLevelRewards = command('get_level_rewards', ['level', 'hero_id'], deed)
export const queryLevelRewards = command('query_level_rewards', [], { tellsLoss: true })
export const upLevelGet = command('junshi_up_level_get', ['is_ad'], { reply: 'whole', ...deed }) // code 1: nothing left
export const upLevelQuery = command('junshi_up_level_query')
export const setJunshiSkill = command('junshi_set_skill', ['id'], deed)
export const unsetJunshiSkill = command('junshi_unset_skill')
export const upgradeJunshiSkill = command('junshi_upgrade_skill', ['id'], deed)
export const junshiRemoveBright = command('junshi_del_bright')
export const junshiRemoveRuneRed = command('junshi_del_rune_red', ['id'])
export const junshiRemoveSkillRed = command('junshi_del_skill_red', ['id'])
export const removeJunshiTabRed = command('remove_junshi_tab_red', ['tab'], { after: merge })
export const upgradeTalent = command('junshi_upgrade_talent', ['id'], deed)
export const upgradeRune = command('junshi_upgrade_rune', [], deed)
export const upStarRune = command('junshi_upstar_rune', ['id'], deed)
export const upgradeSoul = command('junshi_upgrade_soul', ['id'], deed)
