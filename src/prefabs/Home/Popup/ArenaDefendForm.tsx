import { ArenaDefendForm } from '#modes/arena/ArenaDefendForm'
import ArenaFormCard from '#prefabs/Home/Part/ArenaFormCard'
import { FormEditor } from '#prefabs/kit/FormEditor'

const ARENA = 'Textures/Home/Arena'

export default (
  <FormEditor
    name="ArenaDefendForm"
    view={<ArenaDefendForm />}
    card={ArenaFormCard}
    titleId="set_form_arena_title"
    hall={`${ARENA}/hall`}
    step={[`${ARENA}/step`, 92, -12]}
    boards={[`${ARENA}/ours`, `${ARENA}/choose`]}
    note="别人挑战时，由他们应战"
  />
)
