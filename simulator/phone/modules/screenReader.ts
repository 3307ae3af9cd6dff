import { simulatedState } from '#simulator/state';

import { runningConnection } from '../bridge/runningApplication';
import { sendEvent } from '../bridge/simulateModule';

const MODULE_NAME = 'AccessibilityInfo';
const EVENT_NAME = 'screenReaderChanged';

const ANNOUNCEMENTS_KEPT = 100;

const isOn = simulatedState('phone.screenReader', () => false);
const announcements = simulatedState<readonly string[]>('phone.announcements', () => [], {
  fleeting: true,
});

/** Answers what the toolkit's `AccessibilityInfo` asks of a phone. */
export const screenReaderToolkit = {
  isScreenReaderOn: () => isOn.get(),
  announce: (text: string) =>
    announcements.update((earlier) => [...earlier.slice(1 - ANNOUNCEMENTS_KEPT), text]),
  addScreenReaderListener(handler: (isScreenReaderOn: boolean) => void): { remove(): void } {
    const subscriptions = runningConnection()?.subscriptions;
    const listener = () => handler(isOn.get());
    const subscription = { moduleName: MODULE_NAME, eventName: EVENT_NAME, listener };
    subscriptions?.add(subscription);
    return { remove: () => void subscriptions?.delete(subscription) };
  },
};

/** The screen reader. A new phone has it off. */
export const screenReader = {
  isOn: () => isOn.get(),
  turn(next: 'on' | 'off') {
    isOn.set(next === 'on');
    sendEvent(MODULE_NAME, EVENT_NAME, isOn.get());
  },
  /**
   * The application's announcements, oldest first, including those made while the reader was off.
   */
  announcements: () => announcements.get(),
};
