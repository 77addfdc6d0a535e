import { Pet } from '#prefabs/kit/Figure'

/** A sprite with a snowflake for wings. */
export default (
  <Pet
    name="BingJingLing"
    lands={0.63}
    look={{
      upright: true,
      color: '#BFE9FF',
      belly: '#FFFFFF',
      paws: '#7CC4FF',
      face: { eyeColor: '#2558A8', eyeSize: 1.2, mouth: 'smile', blush: '#FFB0D0' },
      headgear: [{ kind: 'crystals', color: '#5FAEF5', tip: '#F0FBFF' }],
      back: [{ kind: 'snowflake', color: '#F0FBFF' }],
    }}
  />
)
