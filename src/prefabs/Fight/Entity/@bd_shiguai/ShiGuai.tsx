import { Monster } from '#prefabs/kit/Figure'

/** A heap of rocks with moss on top; throws pieces of itself. */
export default (
  <Monster
    name="ShiGuai"
    blow="smash"
    fire={[[0, 1, 0.55]]}
    look={{
      plan: 'thing',
      shape: 'rock',
      color: '#8D93A8',
      top: '#C3C9D6',
      shoes: '#6C7188',
      face: { eyes: 'glowing', eyeColor: '#FFB02E', mouth: 'teeth', blush: false },
    }}
  />
)
