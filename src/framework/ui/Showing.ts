export interface ShowingRecord {
  name: string // of the view's class
  parentName: string // where it was shown first
  cnt: number
}

/** How often each class of view is showing, in the order in which they came. */
export class Showing {
  private readonly records = new Map<string, ShowingRecord>()

  count(name: string, parentName: string): ShowingRecord {
    let record = this.records.get(name)
    if (!record) {
      record = { name, parentName, cnt: 0 }
      this.records.set(name, record)
    }
    record.cnt++
    return record
  }

  /** Gives one count back; null for a class that was never counted. */
  release(name: string): ShowingRecord | null {
    const record = this.records.get(name)
    if (!record) return null
    if (--record.cnt <= 0) this.records.delete(name)
    return record
  }

  names(parentName?: string): string[] {
    return [...this.records.values()]
      .filter(record => parentName === undefined || record.parentName === parentName)
      .map(record => record.name)
  }
}
