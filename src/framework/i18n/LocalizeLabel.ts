import { Label, register } from '#engine'
import { localizedText } from './localizedText'

/** A label whose text and look come from the row of the text table that `configId` names. */
export class LocalizeLabel extends localizedText(Label) {}
register({ LocalizeLabel })
