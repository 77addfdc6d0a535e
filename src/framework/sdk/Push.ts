import { notYet } from '../notYet'

/** Push messages of the native app. */
export class Push {
  getRegistrationId(): string {
    return notYet()
  }
  notificationEnable(): boolean {
    return notYet()
  }
  enableNotification(): void {
    notYet()
  }
}
