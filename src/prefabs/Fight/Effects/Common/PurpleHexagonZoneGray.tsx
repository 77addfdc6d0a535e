import { Zone } from '#prefabs/kit/effect/Zone'

export default <Zone name="PurpleHexagonZoneGray" color="#8E86A8" />
