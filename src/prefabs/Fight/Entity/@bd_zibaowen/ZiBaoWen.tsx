import { hover, Monster, swell } from '#prefabs/kit/Figure'

/** A mosquito that drank fire. */
export default (
  <Monster
    name="ZiBaoWen"
    shadow={0.36}
    clips={{ Idle: hover, Walk: hover, Attack: swell }}
    look={{
      plan: 'thing',
      shape: 'bomb',
      color: '#B2362A',
      top: '#FF7A4A',
      accent: '#FFB52E',
      wings: '#FFE9D0',
      nose: '#5A2020',
      shoes: '#5A2020',
      face: { eyes: 'big', eyeSize: 0.8, brows: 'fierce', blush: false, eyeLift: 6 },
    }}
  />
)
