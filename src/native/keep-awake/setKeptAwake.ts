/*
 * Turns the phone's switch on or off through the library.
 */
import { activateKeepAwake, deactivateKeepAwake } from '@sayem314/react-native-keep-awake';

export function setKeptAwake(isKeptAwake: boolean): void {
  if (isKeptAwake) activateKeepAwake();
  else deactivateKeepAwake();
}
