import { Component, register } from '#engine'

/** Stand beside a localized label in layouts. They draw nothing: the label does, by its own outline and shadow. */
export class LocalizeOutline extends Component {}
export class LocalizeShadow extends Component {}
register({ LocalizeOutline, LocalizeShadow })
