import { heroes, skins } from '../../draw/heroes'
import { bust } from '../../draw/portrait'

// They fill the light part of a hero's card.
export default Object.fromEntries([...heroes, ...skins].map(name => [name, bust(name, 144, 128, 0.65)]))
