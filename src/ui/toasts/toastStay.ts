import { monotonicNow } from '#platform/utilities';

import type { Toast } from './queue/Toast';

const STAY_MS = 4000;
const STAY_WITH_ACTION_MS = 6000;

/** A toast's time on the screen. It starts when the toast first shows. */
export interface ToastStay {
  hasBegun(): boolean;
  /** Starts the time, unless it's running, and returns the remaining milliseconds. */
  resume(): number;
  cutShort(): void;
  isCutShort(): boolean;
  /** Whether the screen reader has announced the toast. */
  isSaid(): boolean;
  noteSaid(): void;
}

export function createToastStay({ touchableConfiguration }: Toast): ToastStay {
  let endsAt: number | undefined;
  let isCutShort = false;
  let isSaid = false;

  return {
    hasBegun: () => endsAt !== undefined,
    resume() {
      endsAt ??= monotonicNow() + (touchableConfiguration ? STAY_WITH_ACTION_MS : STAY_MS);
      return isCutShort ? 0 : Math.max(0, endsAt - monotonicNow());
    },
    cutShort() {
      isCutShort = true;
    },
    isCutShort: () => isCutShort,
    isSaid: () => isSaid,
    noteSaid() {
      isSaid = true;
    },
  };
}

const stays = new WeakMap<Toast, ToastStay>();

/**
 * The time of a toast. It continues when the toast moves between the page and a sheet, where it is
 * drawn anew.
 */
export function stayOf(entry: Toast): ToastStay {
  const stay = stays.get(entry) ?? createToastStay(entry);
  stays.set(entry, stay);
  return stay;
}
