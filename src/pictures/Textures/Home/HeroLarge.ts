import { heroes } from '../../draw/heroes'
import { bust } from '../../draw/portrait'

// They fill the large card that comes out of a box.
export default Object.fromEntries(heroes.map(name => [name, { ...bust(name, 312, 354, 0.62), y: 1.02, line: 3.4 }]))
