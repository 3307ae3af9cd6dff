import { act, fireEvent, screen } from '@testing-library/react';
import type { ReactNode } from 'react';

import {
  deviceSyncActivity,
  notSyncing,
  onChangeForSyncStateObservable,
} from '#connectivity/sync-state';
import { FeatureGateContext } from '#platform/configuration';
import { renderPages } from '#simulator/testing';

/** Draws a piece of the home screens as a page of its own. */
export function showPiece(piece: ReactNode, treatment = 'T1') {
  const gates = { treatmentData: { DeviceBasedHomepageExperience: treatment } };
  const Page = () => <FeatureGateContext value={gates}>{piece}</FeatureGateContext>;
  return renderPages({ Piece: { screen: Page } }, 'Piece');
}

export async function press(role: string, name: string | RegExp): Promise<void> {
  fireEvent.click(await screen.findByRole(role, { name }));
}

export function setSyncing(isSyncing: boolean): void {
  act(() =>
    onChangeForSyncStateObservable({
      isSyncing: isSyncing ? { type: 'Syncing', activity: [deviceSyncActivity] } : notSyncing,
    }),
  );
}
