import { Node, scene, screen } from '#engine'
import type { FightView } from './types'

// points of a 750 × 1334 screen, from its lower left corner
const LOWER_EDGE = { x: 375, y: 228, z: 0 } // the lord stands four rows above it
const UPPER_EDGE = { x: 375, y: 1334, z: 0 }
const EVENT = { x: 375, y: 900, z: 0 }
const LEFT = { x: 87, y: 667, z: 0 }

const turned = ({ x, y }: { x: number; y: number }) => ({ x: screen.w - x, y: screen.h - y, z: 0 })
const nothing = () => {}

/** For fights in tests: tells where the field is, and shows nothing. */
export function testView(): FightView {
  const hud = new Node('Hud')
  hud.parent = scene.find('Canvas/View')
  return {
    getReady: nothing,
    initActions: nothing,
    begin: nothing,
    intro: nothing,
    outro: nothing,
    hide: nothing,
    onUpdate: nothing,
    onLevelFinished: nothing,
    onLordDead: nothing,
    clearDrag: nothing,
    onSpeedChanged: nothing,
    onCoinChanged: nothing,
    onWaterChanged: nothing,
    updateWaterInstantly: nothing,
    setProgress: nothing,
    updateRemainTime: nothing,
    onEnemyDamage: nothing,
    gotKey: nothing,
    moveBg: nothing,
    refreshAllGrids: nothing,
    getActionGrid: () => null,
    getSkillActionGrid: () => null,
    hud,
    addHud: node => void (node.parent = hud),
    addDamageText(node, pos) {
      node.parent = hud
      node.pos = pos
    },
    getBottomAnchorPos: () => ({ ...LOWER_EDGE }),
    getTopAnchorPos: () => ({ ...UPPER_EDGE }),
    getTopAnchorPosRevert: () => ({ ...turned(UPPER_EDGE), x: UPPER_EDGE.x }),
    getEventAnchorPos: () => ({ ...EVENT }),
    getLeftAnchorPos: () => ({ ...LEFT }),
    getRightAnchorPos: () => ({ ...turned(LEFT), y: LEFT.y }),
    getEventAnchorLocalPos: () => ({ x: 0, y: EVENT.y - screen.h / 2, z: 0 }),
    getPetAnchorPos: () => ({ x: 0, y: 0, z: 0 }),
  }
}
