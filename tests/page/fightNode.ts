// Stands in for the modules of Node.js where the game service runs in a page: nobody is kept out, nothing is written.

export const randomBytes = (count: number) => {
  const bytes = crypto.getRandomValues(new Uint8Array(count))
  return { toString: () => [...bytes].map(byte => byte.toString(16).padStart(2, '0')).join('') }
}

export function createHash() {
  let a = 0x811c9dc5
  let b = 0x1234567
  return {
    update(text: string) {
      for (let i = 0; i < text.length; i++) {
        a = Math.imul(a ^ text.charCodeAt(i), 0x1000193)
        b = Math.imul(b + text.charCodeAt(i), 0x85ebca6b) ^ (b >>> 13)
      }
      return this
    },
    digest: () => [a, b].map(half => (half >>> 0).toString(16).padStart(8, '0')).join(''),
  }
}

const nothing = () => null

export {
  nothing as dirname,
  nothing as join,
  nothing as mkdir,
  nothing as readFile,
  nothing as rename,
  nothing as writeFile,
}
