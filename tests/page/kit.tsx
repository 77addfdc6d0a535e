// Every part of the kit in its states.
import { Button, Panel } from '#prefabs/kit'

export default (
  <node name="Kit">
    <Panel w={600} h={500}>
      <Button text="领取" />
    </Panel>
  </node>
)
