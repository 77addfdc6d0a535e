/** Text ids of the units in which a longer time is counted down. */
export const UNITS = ['common_day', 'common_hour', 'common_minute', 'common_second']
