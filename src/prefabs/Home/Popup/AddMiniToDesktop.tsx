import { HowTo } from '#prefabs/kit/HowTo'
import { AddMiniToDesktop } from '#profile/AddMiniProgram'

export default (
  <HowTo
    name="AddMiniToDesktop"
    view={<AddMiniToDesktop />}
    steps={[
      { text: 'mini_step_menu', picture: 'menu', w: 132 },
      { text: 'mini_step_desktop', picture: 'desktop' },
      { text: 'mini_step_icon', picture: 'gift' },
    ]}
  />
)
