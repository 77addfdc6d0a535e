import { bust } from '../../../draw/portrait'

// Three heroes of the first fights have portraits of their own on the cards, drawn at half scale.
export default Object.fromEntries(['HuangGai', 'XuShu', 'GuanYinping'].map(name => [name, bust(name, 228, 200, 0.65)]))
