const inside = { x: 3 - 64 / 2, anchorX: 0, w: 58, h: 7, slice: 3.5 }

/** Hit points of ours, over the head. */
export default (
  <sprite name="PlayerHp" w={64} h={13} frame="Textures/UI/bar/track_thin" slice={6.5}>
    <sprite name="Reduce" {...inside} frame="Textures/UI/bar/lost_thin" />
    <sprite name="Bar" {...inside} frame="Textures/UI/bar/green_thin" />
  </sprite>
)
