import { describe, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { openPage, startOnEmptyHome } from '#simulator/testing';

interface FirstPage {
  page: string;
  params?: object;
  /** Gives the page something to show, where the people's history has nothing for it. */
  prepare?: () => void;
  shows: RegExp;
}

/** One of each domain, and a figure or name in it that only the phone or a service knows. */
const FIRST_PAGES: readonly FirstPage[] = [{ page: 'ActivityPage', shows: /Steps4,246/ }];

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
  },
);
