import type { Source } from '../columns'
import { attacks, model } from '../fighters'

/** Figures who only speak in guides: the others there are heroes and monsters. */
export default {
  model: [
    model('', {
      ...attacks.swing,
      id: 'liuer',
      prefab: 'Fight/Entity/LiuEr',
      skills: [],
      audio: {},
      attack_range: 1,
      preload: [],
    }),
  ],
} satisfies Source
