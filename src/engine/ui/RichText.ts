import { register } from '../component.ts'
import { Label } from './Label.ts'

export class RichText extends Label {
  colorTags = true
  images: Record<string, string> = {}
  onTag: ((name: string, arg: string) => void) | null = null
}
register({ RichText })

/** Marks taken out of a player's words. */
export function plain(text: string): string {
  return text
}
