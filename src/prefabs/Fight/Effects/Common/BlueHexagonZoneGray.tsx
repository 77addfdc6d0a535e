import { Zone } from '#prefabs/kit/effect/Zone'

export default <Zone name="BlueHexagonZoneGray" color="#7F93B0" />
