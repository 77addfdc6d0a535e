import { SetHeroForm } from '#modes/maze/SetHeroForm'
import FormCard from '#prefabs/Home/Part/FormCard'
import { FormEditor } from '#prefabs/kit/FormEditor'

const FORM = 'Textures/Home/Maze/Form'

export default (
  <FormEditor
    name="SetHeroForm"
    view={<SetHeroForm />}
    card={FormCard}
    titleId="mg_select_hero_title"
    hall={`${FORM}/sky`}
    step={[`${FORM}/step`, 116, -18]}
    boards={['Textures/UI/panel/plank', 'Textures/Home/Formation/lit']}
    note="倒下的英雄，复活后才能上阵"
  />
)
