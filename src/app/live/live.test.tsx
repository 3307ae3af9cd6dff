import { act, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { Subject } from 'rxjs';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage } from '#simulator/testing';
import { withLiveTabNavigation } from '#ui/pages';

import { findTabInFront, press, startWith } from '../app.fixtures';
import { getString } from '../strings';
import { chooseLivePage } from './chooseLivePage';

const WORKOUT = 'LiveWorkoutLivePage';
const HEART = 'LiveHeartRateLivePage';
const COMING_SOON = getString('live_page_coming_soon');

function livePage(name: string) {
  return {
    name,
    screen: withLiveTabNavigation(() => <Text role="heading">{name}</Text>, name),
    isDisabled: new Subject<boolean>(),
  };
}

const findPage = (name: string) => screen.findByRole('heading', { name });

async function waitForLivePage() {
  await waitFor(() =>
    expect(simulatedPhone.log.messages({ tag: 'LivePage' })).toContain(
      'still awaiting pages to be ready: false',
    ),
  );
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test.each<{ disabled: Record<string, boolean>; wanted?: string; choice: object }>([
  { disabled: { [HEART]: false }, choice: { isReady: false } },
  { disabled: { [HEART]: false, [WORKOUT]: false }, choice: { isReady: true, page: WORKOUT } },
  {
    disabled: { [HEART]: false, [WORKOUT]: false },
    wanted: HEART,
    choice: { isReady: true, page: HEART },
  },
  {
    disabled: { [HEART]: true, [WORKOUT]: false },
    wanted: HEART,
    choice: { isReady: true, page: WORKOUT },
  },
  { disabled: { [HEART]: true, [WORKOUT]: true }, wanted: HEART, choice: { isReady: true } },
])('$disabled with $wanted wanted gives $choice', ({ disabled, wanted, choice }) => {
  expect(chooseLivePage([HEART, WORKOUT], disabled, wanted)).toEqual(choice);
});

test.each([
  ['debug', true],
  ['store', false],
] as const)('without a page to use, a %s build says "coming soon": %s', async (type, saysSo) => {
  const workout = livePage(WORKOUT);
  await startWith({
    activityManifest: { livePages: [workout] },
    verrinManifest: { livePages: [] },
  });
  await press('Live', 'tab');
  await waitForLivePage();
  // The type is only set now, as a store build doesn't log that it waits.
  simulatedPhone.build.setType(type);

  act(() => workout.isDisabled.error(new Error('Broken')));

  expect(screen.queryByText(COMING_SOON) !== null).toBe(saysSo);
});

test('a live page that is asked for by name shows when all have reported, and then stays', async () => {
  const [workout, heart] = [livePage(WORKOUT), livePage(HEART)];
  await startWith({ activityManifest: { livePages: [workout, heart] } });
  await openPage(HEART);
  await findTabInFront('Live');
  await waitForLivePage();

  act(() => [workout, heart].forEach(({ isDisabled }) => isDisabled.next(false)));
  await findPage(HEART);
  await press(WORKOUT, 'tab');
  await findPage(WORKOUT);

  act(() => [workout, heart].forEach(({ isDisabled }) => isDisabled.next(true)));
  await findPage(WORKOUT);
});
