/** Nothing is read from it. */
export class tb_guaji {
  readonly TABLE_NAME = 'guaji'
}
