import { aloft, greatBlows } from './greatBlows'
import type { Pose } from './moves'

/** A way to strike: how the figure winds up, and where the blow ends. */
export interface Blow {
  raised: Pose
  struck: Pose
}

const stance: Pose = { 'LegL.rotX': -23, 'LegR.rotX': 23 }
const wingsOut: Pose = { 'WingL.rotZ': 40, 'WingR.rotZ': -40 }

export const blows = {
  /** From over the shoulder down to the front. */
  slash: {
    raised: {
      ...stance,
      ...wingsOut,
      'Body.rotX': -15,
      'Body.rotY': -29,
      'Body.z': 0,
      'ArmR.rotX': -143,
      'ArmR.rotZ': -9,
      'HandR.rotX': 100,
      'ArmL.rotX': -28,
      'ArmL.rotZ': 28,
      'Head.rotX': -6,
      'Back.rotX': 6,
    },
    struck: {
      ...stance,
      ...wingsOut,
      'Body.rotX': 18,
      'Body.rotY': 34,
      'Body.z': 0.19,
      'ArmR.rotX': -86,
      'ArmR.rotZ': -9,
      'HandR.rotX': 158,
      'ArmL.rotX': 34,
      'ArmL.rotZ': 28,
      'Head.rotX': -6,
      'Back.rotX': -7,
    },
  },
  /** From the left side back to the right. */
  backhand: {
    raised: {
      ...stance,
      'Body.rotY': 46,
      'Body.rotX': 6,
      'ArmR.rotX': -78,
      'ArmR.rotY': 34,
      'HandR.rotX': 96,
      'HandR.rotZ': -30,
      'ArmL.rotZ': 35,
    },
    struck: {
      ...stance,
      'Body.rotY': -52,
      'Body.rotX': 12,
      'Body.z': 0.12,
      'ArmR.rotX': -84,
      'ArmR.rotY': -30,
      'HandR.rotX': 150,
      'ArmL.rotZ': 20,
      'ArmL.rotX': 30,
      'Back.rotX': -8,
    },
  },
  /** Straight ahead with the point. */
  thrust: {
    raised: {
      ...stance,
      'Body.rotY': -38,
      'Body.z': -0.1,
      'ArmR.rotX': 30,
      'HandR.rotX': 58,
      'ArmL.rotX': -60,
      'ArmL.rotZ': 10,
      'Head.rotY': 24,
    },
    struck: {
      ...stance,
      'Body.rotY': 30,
      'Body.rotX': 14,
      'Body.z': 0.28,
      'ArmR.rotX': -82,
      'HandR.rotX': 166,
      'ArmL.rotX': 34,
      'ArmL.rotZ': 30,
      'Back.rotX': -10,
    },
  },
  /** With both arms from high above. */
  smash: {
    raised: aloft,
    struck: {
      'Body.rotX': 34,
      'Body.scaleY': 0.88,
      'Body.z': 0.2,
      'ArmR.rotX': -78,
      'ArmL.rotX': -78,
      'HandR.rotX': 168,
      'HandL.rotX': 168,
      'Head.rotX': -18,
      'Back.rotX': -12,
      'LegL.rotX': -20,
      'LegR.rotX': 20,
    },
  },
  /** Raises the weapon, then sends something off with it. */
  cast: {
    raised: {
      'Body.rotX': -12,
      'Body.rotY': -20,
      'Body.scaleY': 1.05,
      'ArmR.rotX': -150,
      'ArmR.rotZ': -20,
      'HandR.rotX': 145,
      'ArmL.rotX': -40,
      'ArmL.rotZ': 36,
      'Head.rotX': -10,
      'Back.rotX': 8,
    },
    struck: {
      'Body.rotX': 15,
      'Body.rotY': 22,
      'Body.z': 0.12,
      'ArmR.rotX': -88,
      'HandR.rotX': 128,
      'ArmL.rotX': 24,
      'ArmL.rotZ': 44,
      'Head.rotX': -8,
      'Back.rotX': -8,
    },
  },
  /** Holds both arms up to the sky, then lets them fall. */
  call: {
    raised: {
      'Root.y': 0.1,
      'Body.rotX': -10,
      'Body.scaleY': 1.06,
      'ArmR.rotX': -164,
      'ArmL.rotX': -164,
      'HandR.rotX': 160,
      'HandL.rotX': 160,
      'Head.rotX': -16,
      'Back.rotX': 10,
      ...wingsOut,
    },
    struck: {
      'Body.rotX': 14,
      'Body.scaleY': 0.94,
      'ArmR.rotX': -64,
      'ArmL.rotX': -64,
      'ArmR.rotZ': -30,
      'ArmL.rotZ': 30,
      'HandR.rotX': 70,
      'HandL.rotX': 70,
      'Head.rotX': -6,
      'Back.rotX': -8,
    },
  },
  /** Draws a bow that the right hand holds out, and lets go. */
  shoot: {
    raised: {
      ...stance,
      'Body.rotY': 30,
      'Body.rotX': -6,
      'ArmR.rotX': -88,
      'ArmR.rotY': -26,
      'HandR.rotX': 88,
      'ArmL.rotX': -82,
      'ArmL.rotY': 40,
      'ArmL.rotZ': 10,
      'Head.rotY': -26,
    },
    struck: {
      ...stance,
      'Body.rotY': 34,
      'Body.rotX': -12,
      'Body.z': -0.07,
      'ArmR.rotX': -94,
      'ArmR.rotY': -28,
      'HandR.rotX': 96,
      'ArmL.rotX': -50,
      'ArmL.rotY': 50,
      'ArmL.rotZ': 66,
      'Head.rotY': -30,
    },
  },
  /** Aims a crossbow from the hip, with its kick. */
  fire: {
    raised: {
      ...stance,
      'Body.rotX': 6,
      'Body.rotY': -8,
      'ArmR.rotX': -46,
      'HandR.rotX': 44,
      'ArmL.rotX': -52,
      'ArmL.rotZ': -14,
      'Head.rotX': 4,
    },
    struck: {
      ...stance,
      'Body.rotX': -14,
      'Body.z': -0.12,
      'Body.rotY': -14,
      'ArmR.rotX': -66,
      'HandR.rotX': 50,
      'ArmL.rotX': -70,
      'ArmL.rotZ': -10,
      'Back.rotX': 8,
    },
  },
  /** Turns once around itself with the weapon held out. */
  whirl: {
    raised: {
      'Body.rotY': -50,
      'Body.rotX': 8,
      'ArmR.rotX': -40,
      'ArmR.rotZ': -62,
      'HandR.rotX': 70,
      'ArmL.rotZ': 62,
      'HandL.rotX': 70,
    },
    struck: {
      'Body.rotY': 310,
      'Body.rotX': 8,
      'ArmR.rotX': -40,
      'ArmR.rotZ': -72,
      'HandR.rotX': 90,
      'ArmL.rotZ': 72,
      'HandL.rotX': 90,
    },
  },
  /** Without arms: draws back, and throws itself forward. */
  lunge: {
    raised: {
      'Body.scaleX': 1.08,
      'Body.scaleY': 0.84,
      'Body.scaleZ': 1.08,
      'Body.rotX': -16,
      'Body.z': -0.12,
      'ArmL.rotX': 26,
      'ArmR.rotX': 26,
      'WingL.rotZ': 45,
      'WingR.rotZ': -45,
    },
    struck: {
      'Body.scaleX': 0.94,
      'Body.scaleY': 1.1,
      'Body.scaleZ': 0.94,
      'Body.rotX': 26,
      'Body.z': 0.4,
      'Body.y': 0.12,
      'ArmL.rotX': -70,
      'ArmR.rotX': -70,
      'LegL.rotX': 30,
      'LegR.rotX': 30,
      'WingL.rotZ': -20,
      'WingR.rotZ': 20,
      'Tail.rotX': 20,
    },
  },
  /** Swells, then spits. */
  spit: {
    raised: {
      'Body.scaleX': 1.12,
      'Body.scaleY': 1.08,
      'Body.scaleZ': 1.12,
      'Body.rotX': -20,
      'Head.rotX': -14,
      'ArmL.rotZ': 40,
      'ArmR.rotZ': -40,
    },
    struck: {
      'Body.scaleX': 0.93,
      'Body.scaleY': 0.92,
      'Body.scaleZ': 0.98,
      'Body.rotX': 20,
      'Body.z': 0.1,
      'Head.rotX': 10,
      'ArmL.rotX': -30,
      'ArmR.rotX': -30,
    },
  },
  ...greatBlows,
} satisfies Record<string, Blow>

export type BlowName = keyof typeof blows
