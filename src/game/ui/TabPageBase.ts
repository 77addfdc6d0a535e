import { register } from '#engine'
import { UIBase } from '#framework/ui/UIBase'

/** A page of the home screen. Home knows its pages by this class and hides them when another tab is chosen. */
export class TabPageBase extends UIBase {}
register({ TabPageBase })
