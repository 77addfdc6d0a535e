/**
 * Makes a test for find or filter that tells whether a rank lies within a row's band, both ends
 * included.
 */
interface Ranks {
  begin_rank: number
  end_rank: number
}

export const holds = (rank: number) => (row: Ranks) => row.begin_rank <= rank && rank <= row.end_rank
