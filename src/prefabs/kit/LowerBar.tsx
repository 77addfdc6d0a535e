import type { NodeAttrs } from '#engine/jsx-runtime'
import { Bottom, Fighters, Shelf, Speed } from './FightFrame'

/** Below a fight in which all take part from the start. What is given stands beside the button for speed. */
export const LowerBar = ({ children }: { children?: NodeAttrs['children'] }) => [
  <Bottom name="WaterArea">
    <node name="Right" x={327} y={230}>
      <Speed />
      {children}
    </node>
  </Bottom>,
  <Shelf>
    <Fighters />
  </Shelf>,
]
