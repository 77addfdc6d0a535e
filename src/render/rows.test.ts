import { expect, test } from 'vitest'
import { Batch, type Member } from './batch'
import type { Casts } from './casts'
import { Rows } from './rows'
import { ROW } from './shaders'
import type { Solid } from './solids'

test('everyone keeps the own row while batches grow, empty and move', () => {
  const gl = { createBuffer: () => ({}) } as unknown as WebGL2RenderingContext
  const rows = new Rows(gl)
  const batches = Array.from({ length: 9 }, () => new Batch({ gl } as Casts, rows, {} as Solid, [], []))
  const members: (Member & { id: number })[] = []
  let id = 0
  const fill = (batch: Batch, count: number) => {
    for (let i = 0; i < count; i++) {
      const member = { batch: null, index: -1, holed: false, id: ++id }
      batch.add(member)
      rows.data.fill(id, member.index * ROW, (member.index + 1) * ROW)
      members.push(member)
    }
  }
  for (let round = 0; round < 40; round++) {
    fill(batches[round % 9]!, 1 + ((round * 7) % 23))
    // some batches lose all they have, others a part
    for (const member of [...members])
      if (member.batch === batches[(round * 5) % 9] && (round % 2 || member.id % 3)) {
        member.batch!.remove(member)
        members.splice(members.indexOf(member), 1)
      }
    const kept = members.map(({ index }) => [rows.data[index * ROW], rows.data[(index + 1) * ROW - 1]])
    expect(kept).toEqual(members.map(({ id }) => [id, id]))
  }
})
