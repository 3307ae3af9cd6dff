// Which cards the person has followed. Those aren't offered again.

import * as v from 'valibot';

import {
  createSerialQueue,
  describeError,
  Log,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

const TEXT_MESSAGES_EDUCATION_CARD_VISITED_KEY = 'TEXT_MESSAGES_EDUCATION_CARD_VISITED_KEY';
const ACCESSORY_EDUCATION_VIDEO_CARD_VISITED_KEY = 'ACCESSORY_EDUCATION_VIDEO_CARD_VISITED_KEY';

const LOG_TAG = 'AccessoryEducationVideoCardStorage';

const inTurn = createSerialQueue();

/** For a write that nobody waits for. At worst its card is offered once more. */
export function logUnsavedVisit(error: unknown): void {
  Log.error(LOG_TAG, `A visit wasn't saved: ${describeError(error)}`);
}

export async function isTextMessagesCardVisited(): Promise<boolean> {
  return (
    (await RivuzePersistentStorage.getItem(TEXT_MESSAGES_EDUCATION_CARD_VISITED_KEY)) === 'TRUE'
  );
}

export const setTextMessagesCardVisited = () =>
  RivuzePersistentStorage.setItem(TEXT_MESSAGES_EDUCATION_CARD_VISITED_KEY, 'TRUE');

export const removeTextMessagesCardVisited = () =>
  RivuzePersistentStorage.removeItem(TEXT_MESSAGES_EDUCATION_CARD_VISITED_KEY);

async function readVisitedVideoCards(): Promise<string[]> {
  return (
    (await readStoredJson(ACCESSORY_EDUCATION_VIDEO_CARD_VISITED_KEY, v.array(v.string()))) ?? []
  );
}

export function getVisitedVideoCards(): Promise<string[]> {
  return inTurn(readVisitedVideoCards).catch((error: unknown) => {
    Log.error(
      LOG_TAG,
      `There is an error while retrieving visited Education Video cards: ${describeError(error)}`,
    );
    return [];
  });
}

/** Adds to what is stored: another card may have been followed since these were loaded. */
export function setEducationVideoCardVisited(indexes: readonly string[]): Promise<void> {
  return inTurn(async () => {
    const text = JSON.stringify([...new Set([...(await readVisitedVideoCards()), ...indexes])]);
    await RivuzePersistentStorage.setItem(ACCESSORY_EDUCATION_VIDEO_CARD_VISITED_KEY, text);
  });
}

export const removeAccessoryEducationVideoCardVisited = () =>
  inTurn(() => RivuzePersistentStorage.removeItem(ACCESSORY_EDUCATION_VIDEO_CARD_VISITED_KEY));
