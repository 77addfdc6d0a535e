import { Component, register } from '../component.ts'

export class Button extends Component {
  interactable = true
  zoom = 0.95 // drawn size while pressed, scale stays; 0 for none
}
register({ Button })
