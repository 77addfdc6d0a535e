// Six moments of each clip of a figure: ?page=clips&of=GuanYu
import { Animation, make, type Prefab } from '#engine'
import { fetchPrefab } from './fetchPrefab'
import { Moment } from './Moment'

const MOMENTS = 6

export default async (asked: URLSearchParams): Promise<Prefab> => {
  const figure = await fetchPrefab(`Fight/Entity/${asked.get('of') ?? 'GuanYu'}`)
  const clips = Object.keys(make(figure).first(Animation)?.clips ?? {})
  const height = Math.min(250, 1300 / clips.length)
  return (
    <node name="Clips">
      <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#FBEBCB" />
      {clips.map((clip, row) => (
        <node y={640 - (row + 0.85) * height}>
          <label x={-365} y={height * 0.7} anchorX={0} size={18} color="#7A4A3A" text={clip} />
          {Array.from({ length: MOMENTS }, (_, i) => (
            <node x={(i - (MOMENTS - 1) / 2) * 122} scale={height * 0.36} rotX={10} rotY={-38}>
              <Moment clip={clip} share={i / (MOMENTS - 1)} />
              <node from={figure} />
            </node>
          ))}
        </node>
      ))}
    </node>
  )
}
