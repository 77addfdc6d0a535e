import { test } from 'vitest'
import { file, hash, rows, tables } from './tables'
test('x', () => { console.log(hash, Object.keys(tables).length, file.length, JSON.stringify(tables).length, JSON.stringify(rows['c1_5']), JSON.stringify(rows['chapters']!.slice(0,2)), JSON.stringify(rows['chapter_1']!.slice(0,2)))  })
