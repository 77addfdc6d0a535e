import { Pet } from '#prefabs/kit/Figure'

/** A scorpion whose sting curses. */
export default (
  <Pet
    name="MoXie"
    look={{
      color: '#7A3F8E',
      belly: '#D9A0F0',
      paws: '#4F2560',
      face: {
        eyes: 'big',
        eyeColor: '#4F2560',
        eyeSize: 0.85,
        brows: 'fierce',
        browColor: '#4F2560',
        mouth: 'fangs',
        blush: '#FF8FD0',
      },
      claws: '#A04FC0',
      back: [{ kind: 'sting', color: '#A04FC0', tip: '#B8FF5A' }],
    }}
  />
)
