import { expect, test, vi } from 'vitest';

import { Log, RivuzePersistentStorage } from '#platform/utilities';

import {
  AiwLogger,
  DomainStats,
  ERROR_TO_DISPLAY_NAME,
  getDeviceCompatibilityStatus,
  POSSIBLE_REP_ERRORS,
  PREFIX_UNUSED_FORM_ERROR,
  PROD_STORAGE_KEYS,
} from '.';

test('tags nest in the log, and an error counts once', () => {
  const write = vi.spyOn(Log, 'error').mockReturnValue();
  DomainStats.clear();

  AiwLogger.withTag('A').withTag('B').error('broken');

  expect(write).toHaveBeenCalledExactlyOnceWith('AIW', '<A>: <B>: broken');
  expect(DomainStats.errorStats.errorsLogged).toBe(1);
});

test('a phone is compatible until it’s known not to be', async () => {
  expect(await getDeviceCompatibilityStatus()).toBe(true);
  await RivuzePersistentStorage.setItem(PROD_STORAGE_KEYS.IS_DEVICE_COMPATIBLE, 'false');
  expect(await getDeviceCompatibilityStatus()).toBe(false);
});

test('every form error that is judged has a name', () => {
  const judged = Object.values(POSSIBLE_REP_ERRORS)
    .flat()
    .filter((error) => !error.startsWith(PREFIX_UNUSED_FORM_ERROR));
  const names = ERROR_TO_DISPLAY_NAME.get('Squat');

  expect(judged.filter((error) => !names?.has(error))).toEqual([]);
});
