/*
 * Presses the menu's buttons in rendered pages, and checks what the home tile, the landing page,
 * the alerts and the switches show afterwards. Each test starts with an enrolled person, one day
 * of figures and the menu open above home. The simulated date is 13 June 2025, on which the
 * expected dates depend.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { navigate } from '#core/navigation';
import { dispatch } from '#core/store';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { VbmSummaryDataSilo } from '../../data/summaries';
import { DailySummaryDataProvider } from '../../data/summaries/DailySummaryDataProvider';
import VerrinHomePageTile from '../../feed/home/tile/VerrinHomePageTile';
import { verrinManifest } from '../../manifest';
import { verrinDomainActionCreators as actions } from '../../store';
import { startToneStore } from '../../toneStore.fixtures';

const { alerts, systemBack, voice } = simulatedPhone;

/**
 * The tile alone takes the place of the feed, so buttons that lead to Feed end where its bar can
 * be seen.
 */
const PAGES = {
  ...verrinManifest.pages,
  ...verrinManifest.debugPages,
  Feed: { screen: VerrinHomePageTile },
};

const seeBar = (name: string | RegExp) => screen.findByRole('img', { name });
const openMenu = () => act(() => navigate('VBMDebugHelpersLandingPage'));

/** Presses a button in the menu that was opened last. */
async function press(testID: string) {
  // Earlier menus may still be rendered beneath the newest one, so the last match is taken. The
  // search itself fails if there is no match.
  const button = (await screen.findAllByTestId(testID)).at(-1);
  if (button) fireEvent.click(button);
}

/** Home shows the day's figures beneath the menu. */
beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  voice.enrol();
  simulatedHealthData.addToneDay('person-maya', '2025-06-13');
  VbmSummaryDataSilo.clearCache();
  startToneStore();
  // The status is set after the store has started, and keepsStore makes the pages use that same
  // store.
  dispatch(actions.setEnrollmentStatus(true));
  await renderPages(PAGES, 'Feed', undefined, {
    keepsStore: true,
    providers: [DailySummaryDataProvider],
  });
  // Waits for the service's figures, so that a bar seen later is the menu's doing and not a late
  // first load.
  await seeBar(/Happy \d+ %/);
  openMenu();
});

test("home's tile shows what the menu puts there", async () => {
  await press('tone-tile-overflow-bar-state');
  await seeBar('Happy 1 %, Calm 3 %, Neutral 96 %');
  // The button has led back to home, so the menu is opened again for the next one.
  openMenu();
  await press('tone-tile-neutral-state');
  await seeBar('Neutral 100 %');
  openMenu();
  await press('tone-tile-empty-state');
  await seeBar('No emotions to show');
});

test('the landing page shows each state, and stays in it', async () => {
  const states = [
    ['pending-session', 'vbm-conversation-list-cell-0-processing'],
    ['complete-pending-session', 'vbm-conversation-list-cell-0-content'],
    ['empty-loading', 'vbm-landing-page-loading'],
    ['network-error', 'vbm-landing-page-error'],
    ['generic-error', 'vbm-landing-page-error'],
    ['cached-loading', 'vbm-landing-page-list-header-view'],
  ] as const;
  for (const [state, shown] of states) {
    await press(`landing-page-${state}`);
    await screen.findByTestId(shown);
    act(() => systemBack.press());
    // Both error states show the same test ID. Without this wait, the second could be found on the
    // page that the first left behind.
    await waitFor(() => expect(screen.queryByTestId(shown)).toBeNull());
  }
});

test('the band gets an enrolled state, and loses it', async () => {
  for (const [state, value] of [
    ['enrolled', true],
    ['unenrolled', false],
  ] as const) {
    await press(`accessory-${state}-state`);
    // The alert quotes the value that was read back from the band, not just the one that was sent.
    await waitFor(() => expect(alerts.current()?.title).toContain(`value on band is ${value}`));
  }
});

test("the switches of the feed's battery card say what is stored", async () => {
  const isOn = (testID: string) => screen.getByTestId(testID).getAttribute('aria-checked');
  // With nothing stored this switch is off. The press turns it on and stores a visit 15 days ago:
  // 13 June less 15 days is 29 May.
  await press('toggle-tone-page-visited');
  await screen.findByText('5/29/2025');
  screen.getByText('N/A');
  // This switch is on while nothing is stored, so the press turns it off. That stores a time 8
  // days ago, 5 June.
  await press('toggle-tone-page-show-for-week');
  await screen.findByText('6/5/2025');
  expect(['toggle-tone-page-visited', 'toggle-tone-page-show-for-week'].map(isOn)).toEqual([
    'true',
    'false',
  ]);
});
