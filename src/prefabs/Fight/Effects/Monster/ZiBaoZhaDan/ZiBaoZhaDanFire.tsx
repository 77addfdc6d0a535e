import { Fuse } from '#prefabs/kit/effect/Fuse'

export default <Fuse name="ZiBaoZhaDanFire" colors={['#FF8C33', '#FFE14A', '#FFF1A8', '#FF9A2E']} />
