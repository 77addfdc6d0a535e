import { PrivacyAgreement } from '#app/account/DocumentView'
import { documents } from '#app/account/documents'
import { Document } from '#prefabs/kit/Document'

export default <Document {...documents.privacy} view={<PrivacyAgreement />} />
