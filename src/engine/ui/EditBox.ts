import { Component, register } from '../component.ts'

export class EditBox extends Component {
  text = ''
  hint = ''
  max = 0
  secret = false
}
register({ EditBox })
