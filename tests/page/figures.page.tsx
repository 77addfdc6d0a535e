// All figures side by side: ?page=figures&clip=Walk. More of them: &from=20.
import { assets, type Prefab } from '#engine'

const COLUMNS = 5
const ROWS = 6

export default async (asked: URLSearchParams): Promise<Prefab> => {
  const from = Number(asked.get('from') ?? 0)
  const paths = assets
    .list('prefab', '')
    .filter(p => p.startsWith('@bd_'))
    .slice(from, from + COLUMNS * ROWS)
  const figures = await Promise.all(
    paths.map(path => new Promise<Prefab | null>(done => assets.load('prefab', path, prefab => done(prefab)))),
  )
  return (
    <node name="Figures">
      <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#FBEBCB" />
      {figures.map(
        (figure, i) =>
          figure && (
            <node x={((i % COLUMNS) - 2) * 150} y={470 - Math.floor(i / COLUMNS) * 218}>
              <node from={figure} rotX={10} rotY={-24} scale={90} />
              <label y={-22} size={16} color="#7A4A3A" text={figure.name} />
            </node>
          ),
      )}
    </node>
  )
}
