import { Status, Strewn } from '#prefabs/kit/Effect'

/** Small lightning runs over the body. */
export default (
  <Status name="Lightning">
    <Strewn
      name="Fire"
      picture="bolt"
      color="#7A5BFF"
      keeps
      count={14}
      from={0.45}
      life={[0.1, 0.2]}
      size={[0.6, 0.9]}
    />
  </Status>
)
