/*
 * Passes push requests to one Java class and keeps no state; the calls that read something log the
 * answer on Android only.
 */
import { kv } from '#framework/kv'
import { callAndroid, isAndroid } from './bridge'

const ANDROID_CLASS = 'com/hxkavrel/kvmob/KvMobWrapper'

/** Push messages of the native app. */
export class Push {
  getRegistrationId(): string {
    const id = callAndroid(ANDROID_CLASS, 'getRegistrationId', '()Ljava/lang/String;', '')
    if (isAndroid()) kv.log(`推送注册ID为： ${id}`)
    return id
  }

  notificationEnable(): boolean {
    const enabled = callAndroid(ANDROID_CLASS, 'notificationEnable', '()Z', false)
    if (isAndroid()) kv.log(`通知权限是否打开 ${enabled}`)
    return enabled
  }

  enableNotification(): void {
    callAndroid(ANDROID_CLASS, 'enableNotification', '()V', undefined)
  }
}
