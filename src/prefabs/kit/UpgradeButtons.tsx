import { Layout } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { UpgradeButtons as Fill } from '#game/parts/UpgradeButtons'
import { CostButton } from './Button'

/** "Upgrade", in its place "Lacking" while more than gold is missing, and "UpgradeMax". Children stand left of them. */
export const UpgradeButtons = ({ w = 198, children, ...place }: NodeAttrs) => {
  const button = { w, h: 112, cost: '' }
  return (
    <node name="Buttons" h={112} {...place}>
      <Layout type="row" gapX={16} resize="node" />
      <Fill />
      {children}
      <CostButton name="Upgrade" {...button} id="card_detail_btn_upgrade" />
      <node from={<CostButton name="Lacking" meaning="off" {...button} id="card_detail_btn_upgrade" />}>
        <node name="Cost">
          <sprite name="Icon" grey />
        </node>
      </node>
      <CostButton name="UpgradeMax" {...button} id="card_detail_btn_max" />
    </node>
  )
}
