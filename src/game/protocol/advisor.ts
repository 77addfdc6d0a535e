import { command, deed, merge, query } from './command'

export const getLevelRewards = deed('get_level_rewards', ['level', 'hero_id'])
export const queryLevelRewards = query('query_level_rewards')
export const upLevelGet = deed('junshi_up_level_get', ['is_ad'], { reply: 'whole' }) // code 1: nothing left
export const upLevelQuery = command('junshi_up_level_query')
export const setJunshiSkill = deed('junshi_set_skill', ['id'])
export const unsetJunshiSkill = command('junshi_unset_skill')
export const upgradeJunshiSkill = deed('junshi_upgrade_skill', ['id'])
export const junshiRemoveBright = command('junshi_del_bright')
export const junshiRemoveRuneRed = command('junshi_del_rune_red', ['id'])
export const junshiRemoveSkillRed = command('junshi_del_skill_red', ['id'])
export const removeJunshiTabRed = command('remove_junshi_tab_red', ['tab'], { after: merge })
export const upgradeTalent = deed('junshi_upgrade_talent', ['id'])
export const upgradeRune = deed('junshi_upgrade_rune')
export const upStarRune = deed('junshi_upstar_rune', ['id'])
export const upgradeSoul = deed('junshi_upgrade_soul', ['id'])
