import { monotonicNow } from '#platform/utilities';

import type { Toast } from './queue/Toast';

const STAY_MS = 4000;
const STAY_WITH_ACTION_MS = 6000;

/** A toast's time on the screen. It runs from the first showing. */
export interface ToastStay {
  hasBegun(): boolean;
  /** Begins it, unless it has begun, and tells how many milliseconds are left. */
  resume(): number;
  cutShort(): void;
  isCutShort(): boolean;
  /** Whether the screen reader has said it. */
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

/** An entry keeps its stay when it moves between the page and a sheet, and is drawn anew there. */
export function stayOf(entry: Toast): ToastStay {
  const stay = stays.get(entry) ?? createToastStay(entry);
  stays.set(entry, stay);
  return stay;
}
