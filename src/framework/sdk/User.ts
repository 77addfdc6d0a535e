import { notYet } from '../notYet'

export enum LoginCode {
  OK = 0,
  Cancel = 1,
  Fail = 2,
}

export enum ShareCode {
  NoCallback = 0, // begun, outcome unknown
  OK = 1,
  Fail = 2,
}

export interface LoginResult {
  code: LoginCode
  error: string
  platform: string
  data: any
}

export interface ShareRequest {
  title?: string
  text?: string
  imageUrl?: string
  url?: string
  miniProgramId?: string
  query?: string
  [more: string]: unknown
}

/** Log-in and share of the native app. */
export class User {
  init(): void {
    notYet()
  }
  login(_account: string): Promise<LoginResult> {
    return notYet()
  }
  onLogin(_payload: { code: LoginCode; error: string; platform: string; channelData?: string }): void {
    notYet()
  }
  share(_request: ShareRequest): Promise<ShareCode> {
    return notYet()
  }
  onShare(_code: ShareCode): void {
    notYet()
  }
}
