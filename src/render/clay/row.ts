// What the row of a figure may say: its plan and the pieces that it is put together from. Metres, feet at 0, face to +z.
import type { Sizes } from '#engine'

export interface Face {
  eyes?: 'round' | 'angry' | 'glowing' | 'closed' | 'crossed' | 'big' | 'none'
  eyeColor?: string
  eyeSize?: number
  eyeTurn?: number // degrees from the middle
  eyeLift?: number // degrees above the middle
  brows?: 'calm' | 'fierce' | 'sad'
  browColor?: string
  browWidth?: number
  browLift?: number // degrees above the eyes
  mouth?: 'smile' | 'round' | 'fangs' | 'teeth' | 'tusks'
  blush?: string | false
}

export type Headgear =
  | { kind: 'helm'; color: string; plume?: string }
  | { kind: 'crown'; color?: string }
  | { kind: 'scholar'; color: string; trim: string; wings?: boolean } // wings: stiff flaps at both sides
  | { kind: 'turban'; color: string; trim: string }
  | { kind: 'beads'; color: string; trim: string } // a flat board with strings of pearls, front and back
  | { kind: 'lotusCrown'; color: string; trim: string }
  | { kind: 'circlet'; color?: string }
  | { kind: 'plumes'; color: string }
  | { kind: 'hair'; color: string; fringe?: boolean; long?: boolean; tail?: boolean; loops?: boolean }
  | { kind: 'bun'; color: string; band: string; two?: boolean; pin?: boolean }
  | { kind: 'ring'; color: string; hair: string } // a wreath of wild hair around a bald head
  | { kind: 'flower'; color: string }
  | { kind: 'flame'; color: string; tip: string }
  | { kind: 'paper'; lift?: number } // a charm stuck on the forehead
  | { kind: 'hat'; color: string; top: string }
  | {
      kind: 'ears'
      shape: 'cat' | 'fox' | 'floppy' | 'round' | 'pig' | 'long' | 'wide'
      color: string
      inner: string
      tip?: string
    }
  | { kind: 'horns'; color: string; tip?: string; length?: number; width?: number }
  | { kind: 'antlers'; color: string }
  | { kind: 'crest'; color: string; tip: string } // feathers from the forehead to the neck
  | { kind: 'feelers'; color: string }
  | { kind: 'lamp'; color: string } // a miner's helmet
  | { kind: 'wizard'; color: string; band: string; lit?: string } // lit: its end burns
  | { kind: 'petals'; color: string; middle: string }
  | { kind: 'ship'; color: string; sail: string; lamp: string } // a junk that ran aground there
  | { kind: 'star'; color: string; tip: string } // five rays around the face
  | { kind: 'plaster' } // two strips, crossed
  | { kind: 'whiskers'; color: string }
  | { kind: 'horn'; color: string } // a single one
  | { kind: 'tuft'; color: string } // one long hair
  | { kind: 'crystals'; color: string; tip: string } // a crown of ice
  | { kind: 'hood'; color: string; trim: string }
  | { kind: 'crescent'; color: string; tip: string } // a moon lying on its back
  | { kind: 'halo'; color: string }
  | { kind: 'branches'; color: string; leaf: string }
  | { kind: 'curls'; color: string; tip?: string; mane?: boolean } // mane: only from the forehead to the neck
  | { kind: 'fires'; color: string; tip: string } // hair that burns
  | { kind: 'tiger'; color: string; stripes: string } // a hat as children wear for luck
  | { kind: 'mane'; color: string; tip: string } // tufts from ear to ear

export type BackPiece =
  | { kind: 'flags'; color: string; trim: string }
  | { kind: 'banner'; color: string; trim: string }
  | { kind: 'cape'; color: string; trim: string; collar?: string }
  | { kind: 'quiver'; color: string; trim: string; feathers: string }
  | { kind: 'gourd'; color: string }
  | { kind: 'pack'; color: string; trim: string }
  | { kind: 'ribbon'; color: string; tip: string }
  | { kind: 'bow'; color: string; trim: string } // a large knot with two tails
  | { kind: 'drum'; color: string; trim: string }
  | { kind: 'drums'; color: string; trim: string } // a ring of small ones
  | { kind: 'swords'; color: string; trim: string }
  | { kind: 'shield'; color: string; trim: string }
  | { kind: 'zither'; color: string; trim: string }
  | { kind: 'halo'; color: string; trim: string }
  | { kind: 'moon'; color: string; trim: string }
  | { kind: 'basket'; color: string; trim: string }
  | { kind: 'wings'; color: string; tip: string }
  | { kind: 'shell'; color: string; trim: string }
  | { kind: 'fin'; color: string }
  | { kind: 'leather'; color: string; bone: string; size?: number } // a bat's wings
  | { kind: 'cobras'; color: string; belly: string; trim: string } // a hood of snakes that sing
  | { kind: 'masks'; colors: string[]; trim: string } // on poles, like a general's flags
  | { kind: 'blaze'; color: string; tip: string } // fire that trails behind
  | { kind: 'tails'; color: string; tip: string } // spread like a fan
  | { kind: 'butterfly'; color: string; tip: string }
  | { kind: 'snowflake'; color: string }
  | { kind: 'shards'; color: string; tip: string }
  | { kind: 'scythe'; color: string; pole: string }
  | { kind: 'sting'; color: string; tip: string } // a scorpion's tail, over the head
  | { kind: 'wisps'; color: string; tip: string } // small fires at both sides
  | { kind: 'bolt'; color: string }
  | { kind: 'scroll'; color: string; trim: string } // of bamboo slips
  | { kind: 'pinwheel'; color: string; tip: string }
  | { kind: 'quivers'; color: string; trim: string; feathers: string } // one over each shoulder

export type Weapon =
  | { kind: 'glaive' | 'spear' | 'halberd' | 'staff' | 'rake' | 'spade' | 'rings'; color?: string; pole?: string }
  | { kind: 'sword' | 'sabre' | 'rods' | 'hammer' | 'club' | 'pick'; color?: string; grip?: string }
  | { kind: 'fan'; color: string; tip: string }
  | { kind: 'crossbow' | 'bow'; color: string }
  | { kind: 'lantern' | 'parasol' | 'wand'; color: string; tip?: string }
  | { kind: 'claws' }
  | { kind: 'cleaver' }
  | { kind: 'fists'; color: string; studs: string }
  | { kind: 'trident'; orb: string }
  | { kind: 'meteor'; color: string; pole: string; tip: string }
  | { kind: 'wheel'; color: string; tip: string }
  | { kind: 'pearl'; color: string; tip: string }

export type Clothes =
  | { kind: 'robe'; color: string; trim: string; belt?: string; width?: number }
  | { kind: 'armour'; color: string; skirt: string; belt: string }
  | { kind: 'vest'; color: string; trim: string; skirt: string }
  | { kind: 'fur'; color: string; belly: string }
  | { kind: 'bones'; color: string; cloth: string }
  | { kind: 'paunch'; color: string; trim: string; skin: string; wick: string } // too large for any robe; a lamp in its navel
  | { kind: 'scales'; color: string; belly: string; width?: number }
  | { kind: 'hulk'; color: string; belly: string; trim: string } // all shoulders

/** In place of two feet. */
export type Stand =
  | { kind: 'coil'; color: string; belly: string; tip: string } // a snake's body
  | { kind: 'loops'; color: string; tip: string; belly: string; fins: string } // a dragon's, in and out of the waves
  | { kind: 'cloud'; color: string; top: string }

interface Common {
  face?: Face
  headgear?: Headgear[]
  rim?: string // the light on upward edges
  lean?: boolean // back from the player, in fights only
  sizes?: Sizes
}

export interface Person extends Common {
  plan: 'person'
  skin?: string
  muzzle?: 'pig' | 'monkey' | 'wolf' | 'dragon' | 'beak' | 'shark' | 'rat' | 'skull' | 'panda' | 'maw' | 'mask'
  throat?: string // what glows in a maw
  mask?: string // the colour of the muzzle
  beard?: { kind: 'long' | 'bristle' | 'tip' | 'full' | 'curled'; color?: string }
  clothes: Clothes
  sleeves?: string
  cuffs?: string
  hands?: string
  shoes?: string
  wide?: number // of the sleeves
  stand?: Stand
  arms?: false // a dragon's or snake's body needs none
  cracks?: string // glowing lines
  back?: BackPiece[]
  tail?: Tail
  weapon?: Weapon
}

export interface Tail {
  color: string
  radius?: number
  taper?: number
  path?: [number, number, number][]
  tip?: { color: string; top?: string; glow?: number }
  end?: string // the colour that it runs into
  bushy?: boolean
}

/** An everyday thing with a face and two feet: head and body are one. */
export interface Thing extends Common {
  plan: 'thing'
  shape:
    | 'pot'
    | 'bomb'
    | 'rock'
    | 'stump'
    | 'egg'
    | 'charm'
    | 'hourglass'
    | 'ball'
    | 'ghost'
    | 'mushroom'
    | 'snail'
    | 'spider'
    | 'bat'
    | 'wasp'
    | 'vine'
    | 'cactus'
    | 'hydra'
    | 'dummy'
    | 'volcano'
  color: string
  top?: string
  trim?: string
  accent?: string
  hands?: string
  shoes?: string
  wings?: string
  nose?: string // a long one that stings
  radii?: [number, number, number] // of a ball
  height?: number // of its middle
}

/** Four paws and a big head in front; or it stands on two. */
export interface Beast extends Common {
  plan: 'beast'
  upright?: boolean
  color: string
  belly: string
  muzzle?: 'round' | 'dragon' | 'wolf' | 'fox' | 'pony'
  nose?: string
  paws?: string
  wings?: string
  back?: BackPiece[]
  tail?: Tail
  spikes?: string
  collar?: { color: string; tag: string }
  ring?: string // in its mouth
  claws?: string // a scorpion's
}

export type FigureRow = Person | Thing | Beast
