import { Gust } from '#prefabs/kit/Effect'

export default (
  <Gust
    name="CaoCaoBigSlash"
    colors={['#6F8CFF', '#2F3E8E']}
    clips={['yanliang_slash_big_in', 'yanliang_slash_big_out']}
  />
)
