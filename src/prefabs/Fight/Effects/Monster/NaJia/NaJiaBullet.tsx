import { Shot, Trail } from '#prefabs/kit/Effect'

export default (
  <Shot name="NaJiaBullet" body="Scale" colors={['#3FE0C0', '#0F6B7F', '#FFFFFF']} long={4}>
    <Trail name="Glow-High" picture="drop" color="#A9FFF0" count={8} falls={0.5} turn={0} />
    <Trail name="Trail-High" picture="ring" color="#BFF5FF" count={8} size={[0.25, 0.4]} />
  </Shot>
)
