import { heroes } from '../../draw/heroes'
import { bust } from '../../draw/portrait'

export default Object.fromEntries(heroes.map(name => [name, bust(name)]))
