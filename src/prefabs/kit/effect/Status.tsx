import { curve, Strewn, type StrewnProps } from './Strewn'

/** What shows on a body as long as something has befallen it. Its class finds the particles by name. */
export const Status = ({ name, children }: { name: string; children: unknown }) => (
  <node name={name}>{children as never}</node>
)

/** A tint over the whole body: soft dots that lie over each other. */
export const Veil = ({
  alpha = 0.16,
  size = 1,
  ...p
}: Omit<StrewnProps, 'alpha' | 'size'> & { alpha?: number; size?: number }) => (
  <Strewn
    picture=""
    keeps
    count={7}
    from={0.12}
    life={[0.5, 0.6]}
    size={[size, size * 1.2]}
    alpha={curve([0, 0], [0.3, alpha], [0.7, alpha], [1, 0])}
    grows={curve([0, 1])}
    {...p}
  />
)

/** One of the signs in a row above the head. */
export const StatusSign = ({ name, sign, way }: { name: string; sign: string; way?: 'up' | 'down' }) => (
  <node name={name} w={32} h={32}>
    <sprite w={32} h={32} frame={`Textures/Fight/Buff/${sign}`} />
    {way && <sprite x={10} y={-8} w={18} h={18} frame={`Textures/Fight/Buff/${way}`} />}
  </node>
)
