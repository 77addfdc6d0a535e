import { Button } from '#engine'
import type { NodeAttrs } from '#engine/jsx-runtime'
import { Heading, type Words } from './Text'

/** A round paper button with its name below it, as beside a page's stage. */
export const SideButton = ({ icon, text, id, children, ...place }: NodeAttrs & Words & { icon: string }) => (
  <sprite w={80} h={82} frame="Textures/UI/home/side" {...place}>
    <Button zoom={0.94} />
    <sprite name="Icon" y={7} w={52} h={52} frame={icon} />
    <Heading name="Label" y={-34} size={23} text={text} id={id} />
    {children}
  </sprite>
)
