import { RedPoint } from '#game/parts/RedPoint'
import { Badge } from '#prefabs/kit'

export default (
  <Badge name="RedPoint" active={false}>
    <RedPoint />
  </Badge>
)
