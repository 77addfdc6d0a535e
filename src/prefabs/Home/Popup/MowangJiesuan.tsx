import { MowangJiesuan } from '#modes/demonKing/MowangJiesuan'
import DongZhuo from '#prefabs/Fight/Entity/@bd_dongzhuo/DongZhuo'
import HuoLong from '#prefabs/Fight/Entity/@bd_huolong/HuoLong'
import { Actor, sits } from '#prefabs/kit/Actor'
import { Dizzy } from '#prefabs/kit/Dizzy'
import { PrizePopup } from '#prefabs/kit/PrizePopup'

const kings = { 1: HuoLong, 2: DongZhuo } // by id

export default (
  <PrizePopup
    name="MowangJiesuan"
    titleId="mw_claim_title"
    view={<MowangJiesuan />}
    frame="Textures/Home/Stage/lair"
    textId="mw_claim_desc"
    labels
    claimId="mw_claim_get"
    hint=""
  >
    <sprite y={-146} w={300} h={56} frame="Textures/UI/shine/shadow" />
    <node name="Kings" y={-142}>
      {Object.entries(kings).map(([id, of]) => (
        <node name={id}>
          <Actor of={of} size={74} yaw={-8} pose={sits} face={{ eyes: 'crossed', eyeColor: '#3A2238', brows: 'sad' }} />
        </node>
      ))}
    </node>
    <Dizzy y={112} r={104} size={46} />
  </PrizePopup>
)
