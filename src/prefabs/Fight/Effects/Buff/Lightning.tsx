import { Status, Strewn } from '#prefabs/kit/Effect'

/** Small lightning runs over the body. */
export default (
  <Status name="Lightning">
    <Strewn
      name="Fire"
      picture="bolt"
      color="#7FD8FF"
      keeps
      count={10}
      from={0.4}
      life={[0.1, 0.2]}
      size={[0.35, 0.6]}
    />
  </Status>
)
