import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';

// Other events on the phone while somebody is being filmed. They contain no data. On Android,
// few people allow READ_PHONE_STATE, so the shell learns of calls from the phone's audio mode.

export interface PhoneEvents {
  callIncoming: null;
  callConnected: null;
  /** A call was refused or has ended, or another interruption is over. */
  notificationEnded: null;
  /** An upload had no content. */
  onUploadEmptyObject: null;
}

const phoneEvent = (name: keyof PhoneEvents) => nativeEvent('PhoneEvents', name, v.unknown());

export const onCallIncoming = phoneEvent('callIncoming');
export const onCallConnected = phoneEvent('callConnected');
export const onNotificationEnded = phoneEvent('notificationEnded');
export const onUploadEmptyObject = phoneEvent('onUploadEmptyObject');
