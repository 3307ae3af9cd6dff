/*
 * Hands the wanted state to `NativeKeepAwake` instead of the library.
 */
import { NativeKeepAwake } from '#native';

export function setKeptAwake(isKeptAwake: boolean): void {
  NativeKeepAwake.setKeptAwake(isKeptAwake);
}
