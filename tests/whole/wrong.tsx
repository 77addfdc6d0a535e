import { Animation } from '#engine'
import { PauseViewStarBonus } from '#fight/ui/pause/PauseViewStarBonus'

/** A prefab with a fault of each kind. */
export const wrong = (
  <node name="Wrong">
    <Animation
      defaultClip="open"
      clips={{
        shut: {
          length: 1,
          tracks: { 'Lid.y': [[0, 1]], 'Model.heigth': [[0, 1]], 'Model.rotX': [[0, 1]] },
          events: [[1, 'shutDown']],
        },
      }}
    />
    <PauseViewStarBonus />
    <sprite name="Picture" frame="Textures/UI/nowhere" />
    <sprite name="Sky" w={1500} h={1334} frame="Textures/Loading/backdrop" />
    <label name="Count" />
    <mesh name="Model" shape={{ make: 'nothing' }} />
  </node>
)
