import { kv } from '#framework/kv'
import { Base64 } from '#shared/codec/Base64'
import { Rc4 } from '#shared/codec/Rc4'
import { Utf8 } from '#shared/codec/Utf8'

/** Seals what a fight reports, and opens what the service hands back with a saved one. */
export class Encrypt {
  private _pass = ''

  /** With every log-in comes a new password; it is kept in memory only. */
  setPassword(pw: string): void {
    this._pass = pw
  }

  getKey(): Uint8Array {
    return Utf8.encode(kv.config.payloadKey + this._pass)
  }

  encrypt(text: string): string {
    return Base64.encode(this.endec(this.getKey(), Utf8.encode(text)))
  }

  decrypt(text: string): string {
    return Utf8.decode(this.endec(this.getKey(), Base64.decode(text)))
  }

  endec(key: Uint8Array, data: Uint8Array): Uint8Array {
    return Rc4.endec(key, data)
  }
}
