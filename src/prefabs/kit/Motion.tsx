import { Animation } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { swings } from './figure/moves'

const RISE = 8 // units

interface Beat {
  seconds?: number // for one turn
  begin?: number // share of it that has passed, so that neighbours differ
}

const wave = (turn: number) => Math.sin(turn * 2 * Math.PI)

/** Hangs in the air: what stands in it goes up and down for ever. */
export const Bob = ({ seconds = 0.8, begin = 0, children, ...place }: NodeAttrs & Beat) => (
  <node {...place}>
    <node name="Air">
      <Animation
        auto
        defaultClip="bob"
        clips={{ bob: swings(seconds, turn => ({ '.y': RISE * wave(turn + begin) })) }}
      />
      {children}
    </node>
  </node>
)

/** A small star that swells and shrinks. */
export const Twinkle = ({ seconds = 1.6, begin = 0, size = 40, ...place }: NodeAttrs & Beat & { size?: number }) => (
  <sprite w={size} h={size} frame="Textures/UI/shine/twinkle" color="#FFF9D8" {...place}>
    <Animation
      auto
      defaultClip="twinkle"
      clips={{ twinkle: swings(seconds, turn => ({ '.scale': 0.8 + 0.2 * wave(turn + begin) })) }}
    />
  </sprite>
)

/** The light around something that can be taken. It swells and fades. */
export const Halo = ({ seconds = 0.8, size = 250, ...place }: NodeAttrs & Beat & { size?: number }) => (
  <sprite w={size} h={size} frame="Textures/UI/shine/halo" color="#FFE98A" {...place}>
    <Animation
      auto
      defaultClip="glow"
      clips={{ glow: swings(seconds, turn => ({ '.opacity': 191 + 64 * wave(turn) })) }}
    />
  </sprite>
)
