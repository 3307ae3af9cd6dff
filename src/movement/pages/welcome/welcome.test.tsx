/*
 * Opens the domain's main page in a simulated app and checks which page it chooses, what it
 * measures, and where the welcome page leads. Presses go through the real buttons, while the
 * cloud, phone and navigation are simulated. The results are read from the page in front, the
 * toasts, the phone's records and the store.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { getState } from '#core/store';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import {
  assessmentCallbackAfterWelcomePage,
  noteLateResult,
  pollForLatestAssessmentSession,
} from '../../assessments/completion';
import { endAssessment } from '../../assessments/completion/completion.fixtures';
import { braskManifest } from '../../manifest';
import { startMovementStore } from '../../movement.fixtures';

const catalog = simulatedCloud.service('exerciseCatalog');
const { BraskMainPageWrapper } = braskManifest.pages;

const open = (pageToShow?: string) =>
  renderPages(
    { BraskMainPageWrapper },
    'BraskMainPageWrapper',
    { pageToShow },
    {
      beneath: ['Home'],
      otherPages: ['BraskSetupPage', 'MultipleVideoPlayer'],
      keepsStore: true,
    },
  );
/**
 * The async act lets work that the click has started, such as promise callbacks, run before the
 * test goes on.
 */
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })));
/**
 * A function, as each call has to read the state of that moment.
 */
const media = () => getState().braskDomain?.mediaState;

beforeEach(startMovementStore);

// A missing name and an unknown one take the same way. The missing one appears in the log as the
// text "undefined".
test.each([undefined, 'Elsewhere'])('opened for %s it shows the domain page', async (choice) => {
  await open(choice);
  screen.getByTestId('brask-domain-page');
  expect(simulatedPhone.log.messages({ level: 'error' })).toContain(
    `BraskMainPageWrapper received unexpected pageToShow: ${choice}`,
  );
});

test.each(['DomainPage', 'WelcomePage'])(
  'how long %s takes to draw is measured',
  async (choice) => {
    await open(choice);
    const drawn = simulatedPhone.metrics.list('PerfRenderTime');
    // For WelcomePage the pattern is "^BraskWelcomePage.* initialRender$". The list has one entry,
    // so a second measurement would fail the test too.
    expect(drawn.map(({ serviceName, metric }) => `${serviceName} ${metric}`)).toEqual([
      expect.stringMatching(new RegExp(`^Brask${choice}.* initialRender$`)),
    ]);
  },
);

test('the welcome page leads to the first assessment', async () => {
  const { pageInFront } = await open('WelcomePage');
  await press('Start your assessment');
  expect(pageInFront()).toEqual({
    name: 'BraskSetupPage',
    params: {
      firstTimeUser: true,
      assessmentEndCallback: assessmentCallbackAfterWelcomePage,
    },
  });
});

test('whoever has left their first assessment to its upload is told that its result is on its way, and sees it there', async () => {
  await open('WelcomePage');
  // The notice has to be on the screen before the result arrives, otherwise the test wouldn't show
  // that one replaces the other.
  act(noteLateResult);
  await screen.findByText('Your result is on its way');

  const sessionId = await endAssessment();
  act(() => pollForLatestAssessmentSession(sessionId, { isWatched: false }));
  screen.getByTestId('brask-domain-page');
  await screen.findByText('See full results');
});

test('its film plays as soon as it can be found', async () => {
  const { pageInFront } = await open('WelcomePage');
  // The store has no address yet, so the press has to ask the catalog and meets the refusal.
  catalog.refuse(400);
  await press('See what it looks like');
  await waitFor(() =>
    expect(toastApi.get().toast).toMatchObject([{ toastID: 'welcome_video_failed' }]),
  );
  // The failure has to end the loading state as well as leave an error.
  expect(media()).toMatchObject({ isWelcomeVideoUrlLoading: false, welcomeVideoUrlError: {} });

  // The failed attempt stored no address, so the second press asks again and now succeeds.
  catalog.recover();
  await press('See what it looks like');
  await waitFor(() => expect(pageInFront().name).toBe('MultipleVideoPlayer'));
  expect(pageInFront().params).toMatchObject({
    videoUrl: media()?.welcomeVideoUrl,
    autoPlay: true,
  });
  // A success also removes the error of the attempt before it.
  expect(media()?.welcomeVideoUrlError).toBeUndefined();
});
