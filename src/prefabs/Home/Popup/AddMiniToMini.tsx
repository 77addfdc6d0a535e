import { HowTo } from '#prefabs/kit/HowTo'
import { AddMiniToMini } from '#profile/AddMiniProgram'

export default (
  <HowTo
    name="AddMiniToMini"
    view={<AddMiniToMini />}
    steps={[
      { text: 'mini_step_menu', picture: 'menu', w: 132 },
      { text: 'mini_step_mini', picture: 'mini' },
      { text: 'mini_step_gift', picture: 'gift' },
    ]}
  />
)
