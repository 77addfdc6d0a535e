import { Monster, swell } from '#prefabs/kit/Figure'

/** The same full of poison. */
export default (
  <Monster
    name="ZiBaoDuDan"
    clips={{ Attack: swell }}
    look={{
      plan: 'thing',
      shape: 'bomb',
      color: '#3E7F3A',
      top: '#8BD65A',
      trim: '#C8F57A',
      accent: '#9CF05A',
      shoes: '#7A3FA8',
      face: { eyes: 'glowing', eyeColor: '#F2FF8A', eyeSize: 1.2, mouth: 'teeth', blush: false },
    }}
  />
)
