import { act, screen } from '@testing-library/react';
import { describe, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { openPage, startApplication, startOnEmptyHome } from '#simulator/testing';

import { setUpPhone } from './setUp.fixtures';

interface FirstPage {
  page: string;
  params?: object;
  /** Gives the page something to show, where the people's history has nothing for it. */
  prepare?: () => void;
  shows: RegExp;
}

/** One of each domain, and a figure or name in it that only the phone or a service knows. */
const FIRST_PAGES: readonly FirstPage[] = [
  { page: 'ActivityPage', shows: /Steps4,246/ },
  { page: 'DevicePage', shows: /Connected80% battery/ },
];

const SYNCING = { name: 'Syncing' };

describe.each(['left out', 'null', 'unknown'] as const)(
  'what nobody has promised is %s',
  (form) => {
    test.each(FIRST_PAGES)('$page', async ({ page, params, prepare, shows }) => {
      simulatedPhone.reset({ paired: true });
      prepare?.();
      unpromised.set(form);
      await startOnEmptyHome();

      await openPage(page, params);
      await vi.waitFor(() => expect(document.body.textContent).toMatch(shows));
    });

    test('a new phone is set up', async () => {
      unpromised.set(form);
      expect((await setUpPhone()).end).toBe('Home');
      expect(simulatedPhone.band.isPaired()).toBe(true);
    });

    test('a pull brings home what the band has recorded', async () => {
      simulatedPhone.reset({ paired: true });
      unpromised.set(form);
      await startApplication();
      await screen.findByText('4,246');
      await vi.waitFor(() => expect(screen.queryByRole('progressbar', SYNCING)).toBeNull());

      simulatedPhone.band.record({ minutes: 60 });
      const sync = await import('#connectivity/sync-state');
      const pull = sync.pullToRefreshMessage(Date.now());
      act(() => sync.registerForSyncManager(({ send }) => send(pull)));

      await screen.findByRole('progressbar', SYNCING);
      await screen.findByText('4,846');
      await vi.waitFor(() => expect(screen.queryByRole('progressbar', SYNCING)).toBeNull());
    });
  },
);
