import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { discoverPresentationManifest } from '#presentation-manifest/programs/discover';
import { rivuzePresentationClient } from '#presentation/client';
import { corePresentationManifest } from '#presentation/manifests';
import { startLabs } from '#programs/data';
import { simulatedProgramCatalog, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { commonStrings } from '#ui/strings';

import { myLabsManifest } from './manifest';
import { MAYA, startProgramsStore } from './programs.fixtures';

const STAIRS = 'program-take-the-stairs';
const YOGA = 'program-yoga-week';
const SALADS = [{ type: 'COURSE_TYPE', value: 'SALAD' }];

const { appState, network, storage } = simulatedPhone;

async function seeAll(texts: readonly string[]) {
  for (const text of texts) expect(await screen.findAllByText(text)).not.toEqual([]);
}
const failures = () => screen.queryAllByText(commonStrings.getString('no_internet_connection'));

/** Waits in real time, as the application's timers don't run in the background. */
const pause = () => new Promise((resolve) => void setTimeout(resolve, 200));

/** Sends the application to the background, and waits until all is stored. */
async function leaveApplication() {
  appState.set('background');
  const read = () => JSON.stringify(storage.entries());
  for (let before = ''; before !== read(); await pause()) before = read();
  appState.set('active');
}

const startPresentation = () =>
  rivuzePresentationClient.initialize([discoverPresentationManifest, corePresentationManifest]);

beforeEach(startProgramsStore);

test.each([
  ['MyLabsBrowsePageWrapper', ['Did you take the stairs today?', 'Start small', 'Yoga week']],
  ['MyLabsBrowsePageWrapper', ['Greek salad'], { recipeFilters: SALADS }],
  ['MyLabsProfilePage', ['Did you take the stairs today?', 'Yoga week']],
  ['MyLabsSavedListIndex', ['Yoga week']],
  ['MyLabsExperimentDetailPage', ['Take the stairs', 'Did you take the stairs today?', 'Details']],
  [
    'MyLabsExperimentDetailPage',
    ['Yoga week', 'Details', 'Your earlier results'],
    { catalogExperimentId: YOGA },
  ],
  ['RiDezResultsPage', ['Yoga week', 'What has changed', 'Watch or listen again', 'More to try']],
  ['MyLabsRecipeDetailPage', ['Greek salad', '150 g feta'], { contentId: 'recipe-greek-salad' }],
  ['MyLabsWorkoutDetailPage', ['Get started'], { contentId: 'workout-disco-beginner' }],
  ['MyLabsInteractiveWorkoutDetailPage', ['Get started'], { contentId: 'sample-interactive' }],
  ['MyLabsCheckInWorkoutDetailPage', ['Get started'], { contentId: 'sample-check-in' }],
  [
    'MyLabsDomainDetailPage',
    ['By the sea', 'How it helps'],
    {
      pageId: 'SleepSinglesDetails',
      slotName: 'DetailPageContent',
      requestCustomMetadata: { singlesId: 'sleep-shore' },
    },
  ],
] as const)(
  'after a restart without a network, %s shows what it knew, and tells of it once',
  async (page, texts, asked?: object) => {
    simulatedPrograms.start(MAYA, STAIRS);
    const experimentInstanceId = simulatedPrograms.addCompleted(MAYA, YOGA, { endedDaysAgo: 8 });
    simulatedProgramCatalog.saveCard(MAYA, YOGA);
    const params = { catalogExperimentId: STAIRS, experimentInstanceId, ...asked };
    const open = () => renderPages(myLabsManifest.pages, page, params, { keepsStore: true });

    await Promise.all([startLabs(), startPresentation()]);
    const { unmount } = await open();
    await seeAll(texts);
    unmount();
    await leaveApplication();
    dispatch(getActionCreators().clearLabDomainState());
    network.goOffline();
    await startPresentation();

    await open();
    await seeAll(texts);
    await waitFor(() => expect(failures()).toHaveLength(1));
    expect(screen.getAllByRole('button', { name: 'Try again' })).toHaveLength(1);

    network.goOnline();
    await waitFor(() => expect(failures()).toEqual([]));
    await seeAll(texts);
  },
);
