import type { Pose } from './moves'

/** Both arms high above the head. */
export const aloft: Pose = {
  'Root.y': 0.2,
  'Body.rotX': -22,
  'Body.scaleY': 1.07,
  'ArmR.rotX': -168,
  'ArmL.rotX': -168,
  'HandR.rotX': 120,
  'HandL.rotX': 120,
  'Head.rotX': -12,
  'Back.rotX': 10,
}

/** How only the great bosses strike. */
export const greatBlows = {
  /** Draws breath with its whole body, then opens its jaws. */
  roar: {
    raised: {
      'Body.rotX': -16,
      'Body.scaleX': 1.06,
      'Body.scaleY': 1.06,
      'Body.scaleZ': 1.06,
      'Head.rotX': -14,
      'Jaw.rotX': -7,
      'ArmL.rotZ': 34,
      'ArmR.rotZ': -34,
      'WingL.rotZ': 26,
      'WingR.rotZ': -26,
    },
    struck: {
      'Body.rotX': 15,
      'Body.z': 0.16,
      'Head.rotX': -10,
      'Jaw.rotX': 32,
      'ArmL.rotX': 26,
      'ArmR.rotX': 26,
      'ArmL.rotZ': 50,
      'ArmR.rotZ': -50,
      'WingL.rotZ': -18,
      'WingR.rotZ': 18,
    },
  },
  /** Leans back, and lets the belly do it. */
  belly: {
    raised: {
      'Body.rotX': 20,
      'Body.scaleX': 0.94,
      'Body.scaleZ': 0.92,
      'Body.scaleY': 0.95,
      'Head.rotX': -22,
      'ArmL.rotX': 34,
      'ArmR.rotX': 34,
      'ArmL.rotZ': 56,
      'ArmR.rotZ': -56,
      'HandR.rotZ': 70,
    },
    struck: {
      'Body.rotX': -24,
      'Body.z': 0.14,
      'Body.scaleX': 1.12,
      'Body.scaleY': 1.04,
      'Body.scaleZ': 1.14,
      'Head.rotX': 22,
      'ArmL.rotX': 12,
      'ArmR.rotX': 12,
      'ArmL.rotZ': 76,
      'ArmR.rotZ': -62,
      'HandR.rotZ': 84,
      'LegL.rotX': -18,
      'LegR.rotX': -18,
    },
  },
  /** Ducks behind the weapon. */
  guard: {
    raised: {
      'Body.scaleY': 0.88,
      'Body.rotX': 12,
      'Body.rotY': 24,
      'ArmR.rotX': -72,
      'ArmR.rotY': 46,
      'HandR.rotX': 64,
      'HandR.rotZ': -62,
      'ArmL.rotX': -78,
      'ArmL.rotY': -34,
      'Head.rotX': -6,
      'Head.rotY': -20,
      'LegL.rotX': -18,
      'LegR.rotX': 18,
    },
    struck: {
      'Body.rotX': -8,
      'Body.scaleY': 1.06,
      'ArmR.rotZ': -70,
      'HandR.rotZ': 50,
      'ArmL.rotZ': 70,
      'Head.rotX': -12,
    },
  },
  /** With a long weapon from high above, down right in front of its feet. */
  maul: {
    raised: aloft,
    struck: {
      'Body.rotX': 20,
      'Body.scaleY': 0.88,
      'ArmR.rotX': -125,
      'ArmR.rotY': 20,
      'ArmL.rotX': -78,
      'HandR.rotX': 245,
      'Head.rotX': -18,
      'Back.rotX': -12,
      'LegL.rotX': -20,
      'LegR.rotX': 20,
    },
  },
}
