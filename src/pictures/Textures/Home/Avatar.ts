import { heroes } from '../../draw/heroes'
import { bust } from '../../draw/portrait'

// Closer than on cards: players choose one as their own face.
export default Object.fromEntries(heroes.map(name => [name, bust(name, 96, 96, 0.6)]))
