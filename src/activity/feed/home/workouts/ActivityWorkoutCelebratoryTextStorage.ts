/*
 * Keeps a single choice as JSON under one key, so a new one replaces the last.
 */
import { DateTime } from 'luxon';
import * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const KEY = 'ACTIVITY_WORKOUT_CELEBRATORY_TEXT_STORAGE_KEY';

/**
 * In JSON the time is ISO text, which is parsed back here. By default `fromISO` returns an invalid
 * time for bad text, so the check is needed to reject it.
 */
const CelebratoryTextInfo = v.object({
  dateTime: v.pipe(
    v.string(),
    v.transform((text) => DateTime.fromISO(text)),
    v.check((time) => time.isValid),
  ),
  sessionId: v.string(),
  textIndex: v.pipe(v.number(), v.integer(), v.minValue(0)),
});

/** Stores which workout has a sentence, and which sentence that is. */
export const ActivityWorkoutCelebratoryTextStorage = {
  getCelebratoryTextInfo: () => readStoredJson(KEY, CelebratoryTextInfo),
  setCelebratoryTextInfo: (info: v.InferOutput<typeof CelebratoryTextInfo>) =>
    RivuzePersistentStorage.setItem(KEY, JSON.stringify(info)),
  forget: () => RivuzePersistentStorage.removeItem(KEY),
};
