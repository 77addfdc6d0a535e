import { Gust } from '#prefabs/kit/Effect'

export default (
  <Gust
    name="GuanYuBigSlash"
    colors={['#2FD69C', '#0F6B5F']}
    clips={['yanliang_slash_big_in', 'yanliang_slash_big_out']}
  />
)
