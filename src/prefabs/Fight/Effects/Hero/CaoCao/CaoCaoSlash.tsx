import { Blade } from '#prefabs/kit/Effect'

export default <Blade name="CaoCaoSlash" color="#5B6FD8" />
