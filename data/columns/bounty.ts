import { above0, whole } from './kinds'

/** Factors of the bounty's monsters. */
export const shangjin = {
  level: whole,
  hp_coefficient: above0,
  atk_coefficient: above0,
  def_coefficient: above0,
  cri_coefficient: above0,
  atk_speed_coefficient: above0,
}
