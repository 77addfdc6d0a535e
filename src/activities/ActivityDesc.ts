import { register, ScrollView } from '#engine'
import { PopupBase } from '#game/ui/PopupBase'

interface ActivityDescArgs {
  title: string
  desc: string
}
declare module '#game/ui/openPopup' {
  interface Popups {
    ActivityDesc: [args: ActivityDescArgs]
  }
}

/** Explains something in a few sentences. */
export class ActivityDesc extends PopupBase<ActivityDescArgs> {
  protected override draw(): void {
    const { title, desc } = this.args
    this.write('Content/Title/Label', title)
    this.write('Content/ScrollView/view/content/Desc', desc)
    this.getChildComponent('Content/ScrollView', ScrollView).scrollTo(0, 0)
  }
}
register({ ActivityDesc })
