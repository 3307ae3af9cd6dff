/*
 * Checks that the hook draws its component again only when its answer changes, by recording what
 * each draw returned.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import {
  deviceSyncActivity,
  initialUISyncState,
  onChangeForSyncStateObservable,
  uiUpdateActivity,
  useIsSyncing,
} from '.';

test('what only shows that a sync runs is drawn as it begins and ends, and not at each step', () => {
  const draw = vi.fn(useIsSyncing);
  renderHook(draw);

  // Both activities give true, so the second one must not cause another draw.
  for (const activity of [deviceSyncActivity, uiUpdateActivity]) {
    const isSyncing = { type: 'Syncing', activity: [activity] } as const;
    act(() => onChangeForSyncStateObservable({ isSyncing }));
  }
  act(() => onChangeForSyncStateObservable(initialUISyncState));

  expect(draw.mock.results.map(({ value }) => value)).toEqual([false, true, false]);
});
