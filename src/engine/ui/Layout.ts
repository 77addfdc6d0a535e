import { Component, register } from '../component.ts'

export class Layout extends Component {
  type: 'none' | 'row' | 'column' | 'grid' = 'none' // a row sets only x, a column only y
  padLeft = 0
  padRight = 0
  padTop = 0
  padBottom = 0
  gapX = 0
  gapY = 0
  rightToLeft = false
  bottomToTop = false
  byColumn = false
  limit: 'none' | 'rows' | 'columns' = 'none'
  count = 0
  resize: 'none' | 'node' | 'children' = 'none'
  apply(): void {
    this.arrange()
  }
  protected arrange(): void {}
}
register({ Layout })
