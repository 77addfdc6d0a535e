import type { Prefab } from '#engine'

/** Somebody with an offer, as he stands on the battlefield. */
export const Guest = ({ name, of }: { name: string; of: Prefab }) => (
  <node name={name}>
    <sprite name="Shadow" w={150} h={50} frame="Textures/UI/shine/shadow" />
    <node name="Character">
      <node from={of} scale={125} rotX={12} rotY={-14} />
    </node>
  </node>
)
