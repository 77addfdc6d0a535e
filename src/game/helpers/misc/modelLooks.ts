// How models in lists show that one can't have them yet.
import { Mesh, type Node } from '#engine'
import { kv } from '#framework/kv'

/** A bluish shade without the weapon's glow. */
export function setModelBlue(model: Node, on: boolean, color = '#0f1d9e'): void {
  for (const mesh of model.all(Mesh)) {
    mesh.set('tintPower', on ? 1 : 0)
    mesh.set('tintColor', on ? color : '#ffffff')
  }
  const glow = kv.util.getChildByName(model, 'WeaponGlow')
  if (glow) glow.active = !on
}

export function setModelFiltered(model: Node, on: boolean): void {
  for (const mesh of model.all(Mesh)) mesh.set('mainColor', on ? '#808080' : '#ffffff')
}
