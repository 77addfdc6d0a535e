import { Monster, swell } from '#prefabs/kit/Figure'

/** A bomb on two feet. */
export default (
  <Monster
    name="ZiBaoZhaDan"
    clips={{ Attack: swell }}
    look={{
      plan: 'thing',
      shape: 'bomb',
      color: '#453558',
      top: '#7A62A0',
      shoes: '#E8452F',
      face: { eyes: 'glowing', eyeSize: 1.2, mouth: 'fangs', blush: false },
    }}
  />
)
