// Tables measure the field in grid units, the fight in metres. On the screen a unit is 24 points both ways: the camera
// looks down at 45°, so that along the lane it takes more ground.

export const gridX = 0.46776611694152964
export const gridZ = 0.6615211865972412
export const gridUI = 24

export const hGridToMeter = (units: number): number => gridX * units
export const vGridToMeter = (units: number): number => gridZ * units
/** Grid units a second to metres a millisecond. */
export const hGridToSpeed = (units: number): number => (gridX * units) / 1000
