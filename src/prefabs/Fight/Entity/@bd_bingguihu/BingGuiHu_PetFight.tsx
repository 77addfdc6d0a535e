import { Pet } from '#prefabs/kit/Figure'

/** A fox of ice with five tails. */
export default (
  <Pet
    name="BingGuiHu"
    look={{
      color: '#E4F6FF',
      belly: '#FFFFFF',
      muzzle: 'fox',
      face: { eyes: 'round', eyeColor: '#2558A8', eyeSize: 1.1, blush: '#A9D4FF', eyeLift: 2 },
      headgear: [{ kind: 'ears', shape: 'fox', color: '#E4F6FF', inner: '#FFC9DC', tip: '#4F9BF0' }],
      back: [{ kind: 'tails', color: '#E4F6FF', tip: '#4F9BF0' }],
    }}
  />
)
