import { Gust } from '#prefabs/kit/Effect'

/** A wave of the river. */
export default (
  <Gust
    name="ShaWuJingBigSlash"
    colors={['#58B7F2', '#2C74C9', '#FFFFFF']}
    clips={['yanliang_slash_big_in', 'yanliang_slash_big_out']}
  />
)
