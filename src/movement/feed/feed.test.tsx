import { act, fireEvent, screen } from '@testing-library/react';
import { BehaviorSubject } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { noteFirstFigures } from '#core/lifecycle';
import { dispatch, getState } from '#core/store';
import type { CardBatches, RegisteredCard } from '#home/contract';
import { useBehaviorSubject } from '#platform/utilities';
import { simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards, renderPages } from '#simulator/testing';

import { braskActionCreators as actions } from '../actions';
import { sessionDataActions } from '../assessments/history';
import { storedEducationRotation, storedIsFirstTimeUser } from '../base/storedValues';
import { braskManifest } from '../manifest';
import { MAYA, startMovementStore } from '../movement.fixtures';
import { safeInitializeBraskDomainAfterLogin } from '../start/startMovement';
import { getEducationIteration, skipEducationIteration } from './home/educationRotation';
import * as home from './home/listener';
import MovementFeedCard from './home/MovementFeedCard';
import { getBraskHubPropsFromStatumState } from './hub/getBraskHubPropsFromStatumState';
import * as hub from './hub/listener';
import MovementHubCard from './hub/MovementHubCard';

const { analytics, clock, video } = simulatedPhone;

beforeEach(startMovementStore);

describe('the education card', () => {
  /** Gives what the card shows in each of so many runs. */
  async function show(runs: number, hasVideos: boolean, first = 1) {
    const shown: (number | undefined)[] = [];
    for (let run = first; run < first + runs; run += 1) {
      shown.push(await getEducationIteration(run, hasVideos));
    }
    return shown;
  }

  test('goes on after three runs with the same film, until all were shown', async () => {
    expect(await show(9, true)).toEqual([0, 0, 0, 1, 1, 1, 2, 2, 2]);
    expect(await getEducationIteration(9, true)).toBe(2);
    expect(await show(1, true, 10)).toEqual([3]);
    expect(await getEducationIteration(10, true)).toBeUndefined();
    expect(await show(2, true, 11)).toEqual([undefined, undefined]);
    // Without films there are pictures to see.
    expect(await show(4, false, 13)).toEqual([0, 0, 0, 1]);
  });

  test('starts over with pictures, as the first record is always one of films', async () => {
    expect(await show(6, false)).toEqual([0, 0, 0, 0, 1, undefined]);
  });

  test('is another one after a look into it, however often that is told', async () => {
    await skipEducationIteration();
    expect(await storedEducationRotation.read()).toBeNull();
    await getEducationIteration(1, true);
    await Promise.all([skipEducationIteration(), skipEducationIteration()]);
    expect(await getEducationIteration(1, true)).toBe(1);
  });
});

interface Listener<Card> {
  registerPresentableData: () => CardBatches<RegisteredCard>;
  loadPresentableData: (request: typeof feedRequest, card: RegisteredCard) => CardBatches<Card>;
}

async function load<Card>({ registerPresentableData, loadPresentableData }: Listener<Card>) {
  const cards = await gatherCards(registerPresentableData());
  const loads = cards.map((card) => gatherCards(loadPresentableData(feedRequest, card)));
  return (await Promise.all(loads)).flat();
}

const cardsOnHome = async () => (await load(home)).map(({ key }) => key.split('/').at(-1));

async function start() {
  noteFirstFigures();
  await safeInitializeBraskDomainAfterLogin();
}

describe('home', () => {
  test('invites who is new, and has a film for who has results', async () => {
    await start();
    expect(await cardsOnHome()).toEqual(['ftue']);

    simulatedMovement.addAssessments(MAYA, 1);
    await storedIsFirstTimeUser.write(false);
    const [card, ...others] = await load(home);
    expect(others).toEqual([]);
    expect(card?.data).toMatchObject({
      card: 'education',
      title: 'What your movement score tells',
      braskVideo: { title: 'About movement' },
    });
  });

  test('keeps its card as long as nobody knows which films there are', async () => {
    simulatedMovement.addAssessments(MAYA, 1);
    await start();
    simulatedCloud.service('exerciseCatalog').refuse(400);
    await expect(load(home)).rejects.toThrow('400');
    expect(await storedEducationRotation.read()).toBeNull();
  });

  test('a look into the film plays it, is told of, and brings the next one', async () => {
    simulatedMovement.addAssessments(MAYA, 1);
    await start();
    const shown = new BehaviorSubject(await load(home));
    function Card() {
      const [cards] = useBehaviorSubject(shown);
      return cards.map(({ key, data }) => <MovementFeedCard key={key} {...data} />);
    }
    await renderPages({ ...braskManifest.pages, Home: { screen: Card } }, 'Home', undefined, {
      keepsStore: true,
    });

    const press = () => fireEvent.click(screen.getByRole('button', { name: 'About movement' }));
    press();
    await vi.waitFor(() => expect(video.players()).toMatchObject([{ status: 'playing' }]));
    expect(analytics.events()).toContainEqual(
      expect.objectContaining({
        attributes: expect.objectContaining({
          event_name: 'brask_feed_education_content_interact',
          sessionIndex: '0',
        }),
      }),
    );
    await vi.waitFor(async () => expect(await storedEducationRotation.read()).toEqual([0, 1]));

    // Who pauses the film can go on with it, though the card has the next one by now.
    const next = await load(home);
    act(() => shown.next(next));
    const [film] = video.players();
    press();
    await vi.waitFor(() => expect(video.players()).toMatchObject([{ status: 'paused' }]));
    press();
    await vi.waitFor(() =>
      expect(video.players()).toMatchObject([{ uri: film?.uri, status: 'playing' }]),
    );
  });
});

describe('the hub', () => {
  /** Loads the hub's cards. Those that have come before a load fails stay. */
  async function loadHub() {
    const cards = [];
    for (const card of await gatherCards(hub.registerPresentableData())) {
      const batches = hub.loadPresentableData(feedRequest, card);
      const first = await batches.next();
      cards.push(...(first.value ?? []));
      await gatherCards(batches).catch(() => {});
    }
    return cards;
  }

  async function showHub() {
    const cards = await loadHub();
    const Hub = () => cards.map(({ key, data }) => <MovementHubCard key={key} {...data} />);
    return renderPages({ ...braskManifest.pages, Hub: { screen: Hub } }, 'Hub', undefined, {
      keepsStore: true,
    });
  }

  test('its cards turn into the returning ones with the first result', async () => {
    await start();
    const { pageInFront } = await showHub();
    screen.getByTestId('brask-domain-hub-ftue');
    expect(screen.getByTestId('movement_ingress').textContent).toMatch(/get started/i);

    simulatedMovement.addAssessments(MAYA, 1);
    await act(() => sessionDataActions.loadSessionDataResults());
    screen.getByTestId('brask-domain-hub-rtue');
    fireEvent.click(screen.getByTestId('movement_ingress'));
    await vi.waitFor(() =>
      expect(pageInFront()).toMatchObject({
        name: 'BraskMainPageWrapper',
        params: { pageToShow: 'DomainPage' },
      }),
    );
  });

  test('a result of another phone turns them too, asked for once an hour', async () => {
    clock.set('2025-06-13T12:00');
    await start();
    await showHub();
    simulatedMovement.addAssessments(MAYA, 1);
    const asked = simulatedCloud.service('movement').requests().length;
    await loadHub();
    expect(simulatedCloud.service('movement').requests()).toHaveLength(asked);

    clock.set('2025-06-13T13:01');
    await act(loadHub);
    screen.getByTestId('brask-domain-hub-rtue');
    screen.getByLabelText('0 of 3 days this week');
  });

  test.each([
    ['a returning user', false],
    ['somebody on a new phone', null],
  ])('%s whose results cannot be had is not greeted as new', async (_, isFirstTimeUser) => {
    if (isFirstTimeUser !== null) await storedIsFirstTimeUser.write(isFirstTimeUser);
    simulatedMovement.addAssessments(MAYA, 1);
    const service = simulatedCloud.service('movement');
    service.refuse(400);
    await start();
    await showHub();
    screen.getByText(/couldn't load your assessments/);
    expect(screen.getByTestId('movement_ingress').textContent).not.toMatch(/get started/i);

    // After an error, the hub asks again.
    service.recover();
    await act(loadHub);
    expect(screen.queryByText(/couldn't load your assessments/)).toBeNull();
  });

  test('shows the score and the week, and plays the set', async () => {
    clock.set('2025-06-13T12:00');
    simulatedMovement.addAssessments(MAYA, 3);
    simulatedMovement.addCorrectives(MAYA, 6);
    await start();
    const { pageInFront } = await showHub();
    const { adherenceCountThisWeek: count } = getBraskHubPropsFromStatumState(getState());
    expect(count).toBeGreaterThan(0);
    screen.getByLabelText(`${count} of 3 days this week`);
    fireEvent.click(screen.getByRole('button', { name: 'Do your exercises' }));
    await vi.waitFor(() => expect(pageInFront().name).toBe('BraskMediaPlayer'));
  });

  test('films whose links are over count as none, and a day counts once', () => {
    const today = new Date().toLocaleDateString('sv');
    dispatch(actions.setCorrectiveExercisesMedia([], Date.now() - 1));
    dispatch(actions.setCorrectiveSessionDates([today]));
    dispatch(actions.setManualAdherenceDates([today]));
    expect(getBraskHubPropsFromStatumState(getState())).toMatchObject({
      correctiveExercisesMedia: undefined,
      adherenceCountThisWeek: 1,
    });
  });
});
