import { Component, register } from '../component.ts'

export class Label extends Component {
  text = ''
  size = 40
  lineHeight = 0
  spacing = 0
  color = '#ffffff'
  alpha = 255
  bold = false
  font = 'body'
  alignX: 'left' | 'center' | 'right' = 'center'
  alignY: 'top' | 'center' | 'bottom' = 'center'
  overflow: 'none' | 'shrink' | 'clamp' = 'none'
  wrap = false
  outline = 0
  outlineColor = '#000000'
  shadowX = 0
  shadowY = 0
  shadowColor = ''
}
register({ Label })
