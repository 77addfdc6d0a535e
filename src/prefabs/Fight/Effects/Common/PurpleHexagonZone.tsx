import { Zone } from '#prefabs/kit/effect/Zone'

export default <Zone name="PurpleHexagonZone" color="#8E54DE" stars="#E4CCFF" />
