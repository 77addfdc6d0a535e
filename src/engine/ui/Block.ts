import { Component, register } from '../component.ts'

/** Takes every touch and does nothing. */
export class Block extends Component {}
register({ Block })
