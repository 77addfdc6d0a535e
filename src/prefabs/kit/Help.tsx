import { Button, type ButtonPart } from './Button'

/** Explains the rules. */
export const HelpButton = (p: ButtonPart) => <Button meaning="jade" w={66} h={66} size={42} text="?" {...p} />
