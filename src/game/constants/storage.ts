/** Keys of what the client keeps between two visits. */
export enum SaveKey {
  ACCOUNTS = 'accounts',
  UUID = 'uuid',
  PERFORMANCE = 'perf',
  CACHE_ASSET_VERSION = 'cav',
  LAST_ARENA_RANK = 'lar',
  LAST_VIP_LEVEL = 'lvl',
  WATCHED = 'wtc', // videos whose reward is still due
  RESULTS = 'rst', // fights that the service hasn't heard of yet
  UNFOUGHT = 'unf', // activities whose last fight never stood on the field
}
