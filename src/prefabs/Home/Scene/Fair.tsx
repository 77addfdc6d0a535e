import { Things } from '#prefabs/kit/Scenery'

const lilac = { color: '#9C8CE8', top: '#DCD2FF' }

/** Where the fox sells what he has found. */
export default (
  <Things
    all={[
      [['lantern'], -2.1, 0.4, 1.05],
      [['lantern', { color: '#F5A13B', top: '#FFE27A' }], 3.3, 0.2, 1.1],
      [['tree', lilac], -3.9, -0.6, 1.2],
      [['tree', lilac], 4.6, -0.9, 1.15],
      [['tree', lilac], -6.3, -0.4, 1.2],
      [['tree', lilac], 6.6, -0.4, 1.2],
      [['bush', { color: '#6B63C0', top: '#A99CF0' }], -3, 1.3, 0.8],
      [['crystal'], 4, 1.2, 0.8],
    ]}
  />
)
