import PlayerHp from './PlayerHp'

/** Hit points of foes. */
export default (
  <sprite from={PlayerHp} name="EnemyHp">
    <sprite name="Bar" frame="Textures/UI/bar/red_thin" />
  </sprite>
)
