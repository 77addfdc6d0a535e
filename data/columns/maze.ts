import { asset, flag, list, maybe, number, text, tuple, whole } from './kinds'
import { reward } from './things'

/** Icons of the maze, with their place in a cell. Their ids are numbers. */
export const maze_cell = { id: whole, image: asset('frame'), x: number, y: number }

export const maze_tile = {
  id: text,
  image: asset('frame'),
  event_polygon: list(tuple(number, number)), // where a cell takes taps, from its middle
  fence_polygon: list(tuple(number, number)), // where its figures may stand
  highlight: maybe(list(tuple(number, number))), // nobody asks for it yet
}

export const maze_shop = {
  id: text,
  free: flag, // for a video
  price: whole, // diamonds
  discount: flag, // shows the mark
  reward,
}
