import { Fuse } from '#prefabs/kit/effect/Fuse'

export default <Fuse name="ZiBaoDuDanFire" colors={['#6FCF3F', '#C8F57A', '#F6FFC9', '#8BE05C']} />
