import { Zone } from '#prefabs/kit/effect/Zone'

export default <Zone name="BlueHexagonZone" color="#3E8BE0" stars="#BFE6FF" />
