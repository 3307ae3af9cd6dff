import type { Phone } from '#native';

import type { Timers } from '../engine/createTimers';
import type { PhoneSystem } from '../engine/values';
import type { WindowSize } from '../views/createLayout';

/** What the native modules work with. */
export interface Device {
  system: PhoneSystem;
  window: WindowSize;
  /** The simulated phone, as this run of the application reaches it. */
  phone: Phone;
  timers: Timers;
  /** Sends the application an event that belongs to no view. */
  emit(eventName: string, payload?: unknown): void;
}

/** Modules by the name that the application asks for. */
export type NativeModules = Record<string, object>;
