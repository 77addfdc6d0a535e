import { random as draw } from '#engine'

// All chance of a fight comes from here, so that the same draws give the same fight.

/** 0 to below 1. */
export const random = draw

/** Evenly between the two. */
export const between = (low: number, high: number): number => low + (high - low) * random()

/** A whole number from 0 to below `count`. */
export const below = (count: number): number => Math.floor(count * random())

export const chance = (share: number): boolean => random() < share
