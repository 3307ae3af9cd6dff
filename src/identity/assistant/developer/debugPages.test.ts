/*
 * Renders the accessory capabilities page from the private manifest and checks it against the real
 * store, in both directions.
 */
import { screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { commonAccessorySetCapabilities, dispatch, getState } from '#core/store';
import { renderPages } from '#simulator/testing';

import { privateManifest } from '../manifest';

test('a capability that is unknown shows as off, and flips by itself', async () => {
  await renderPages(privateManifest.debugPages, 'AccessoryCapabilitiesDebugPage');
  dispatch(commonAccessorySetCapabilities({ toneAnalysis: 'UNKNOWN' }));
  // All six switches are off here, so an unknown capability looks the same as one that isn't
  // supported.
  expect(screen.getAllByRole('switch', { checked: false })).toHaveLength(6);

  await userEvent.click(screen.getByRole('switch', { name: /toneAnalysis/i }));
  expect(getState().common?.accessory.capabilities.toneAnalysis).toBe('SUPPORTED');
  // Exactly one switch is on now, which shows that the click left the other five alone.
  expect(screen.getAllByRole('switch', { checked: true })).toHaveLength(1);
});
