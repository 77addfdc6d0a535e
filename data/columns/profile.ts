import { asset, flag, text, whole } from './kinds'

export const avatar = { id: text, image: asset('frame'), sort: whole, name_cn: text, from_cn: text }

export const head_frame = { id: text, image: asset('frame'), is_ad: flag, name_cn: text, from_cn: text }
