import { AtlasContainer } from '#framework/display/AtlasContainer'

/** Pictures of fights and cards lie where their names say. */
export default (
  <node name="FightElements">
    <AtlasContainer atlas={{}} directory="Textures/" />
  </node>
)
