import { bare } from '../../../draw/icon'
import { kindBadge, kinds } from '../../../draw/signs'

export default Object.fromEntries(kinds.map((kind, i) => [i + 1, bare(kindBadge(kind), 48)]))
