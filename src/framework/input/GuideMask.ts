import { Component, register, type Vec3 } from '#engine'
import { notYet } from '../notYet'

/** Covers the screen but for a hole that shrinks onto what the player is to tap. */
export class GuideMask extends Component {
  speed = 350

  init(): void {
    notYet()
  }
  show(
    _world: Vec3,
    _width: number,
    _height: number,
    _callback: (() => void) | null = null,
    _animate = true,
    _outside: (() => void) | null = null,
    _circle = false,
  ): void {
    notYet()
  }
  updateCallback(_callback: (() => void) | null = null, _outside: (() => void) | null = null): void {
    notYet()
  }
  setByWidthAndHeight(_center: { x: number; y: number }, _width: number, _height: number): void {
    notYet()
  }
}
register({ GuideMask })
