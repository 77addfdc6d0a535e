// All pictures of a folder, or those whose path begins so: ?page=pictures&of=Textures/Home/Item
import files from 'virtual:files'

const COLUMNS = 5
const CELL = 140

export default (asked: URLSearchParams) => {
  const folder = asked.get('of') ?? 'Textures/UI'
  const found = Object.entries(files).filter(([path, { kind }]) => kind === 'frame' && path.startsWith(folder))
  const columns = found.length > 8 ? COLUMNS : found.length > 1 ? 2 : 1
  const cell = (CELL * COLUMNS) / columns
  return (
    <node name="Pictures">
      <sprite w={750} h={1334} frame="Textures/UI/panel/white" color="#2C938A" />
      {found.slice(0, columns * Math.floor(1334 / (cell + 20))).map(([path, { w = 1, h = 1 }], i) => {
        const scale = Math.min(1, cell / Math.max(w, h))
        return (
          <node
            x={((i % columns) - (columns - 1) / 2) * (cell + 8)}
            y={657 - cell / 2 - Math.floor(i / columns) * (cell + 20)}
          >
            <sprite w={w * scale} h={h * scale} frame={path} />
            <label y={-cell / 2 - 8} size={11} color="#ffffff" text={path.split('/').slice(-2).join('/')} />
          </node>
        )
      })}
    </node>
  )
}
