import { Gust } from '#prefabs/kit/Effect'

export default (
  <Gust
    name="YanLiangBigSlash"
    colors={['#4FD3B4', '#0F6B5F']}
    clips={['yanliang_slash_big_in', 'yanliang_slash_big_out']}
  />
)
