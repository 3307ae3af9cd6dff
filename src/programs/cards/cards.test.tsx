import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { Authentication } from '#platform/authentication';
import { simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { RivuzeScrollingPageList } from '#ui/pages';
import { toastApi } from '#ui/toasts';

import { MAYA, startProgramsStore, THEO } from '../programs.fixtures';
import { createCard, settle, show } from './cards.fixtures';
import { ContentCard, DenseContentCard, ProgramResultsCard } from './index';

const ASSOCIATIONS = 'program-catalog.simulated.test/v1/catalog/associations';
const savedIds = (person = MAYA) =>
  simulatedProgramCatalog.savedCardsOf(person).map(({ contentId }) => contentId);
type SaveButton = 'Save Disco' | 'Saved: Disco';
const saveButtons = (name: SaveButton) => screen.queryAllByRole('button', { name });
const pressSave = (name: SaveButton) => {
  const [first] = saveButtons(name);
  if (!first) throw new Error(`There is no "${name}".`);
  fireEvent.click(first);
};

const page = { embeddedPageName: 'Test' };
const card = createCard();
const bothCards = (
  <>
    <ContentCard {...page} cardData={card} />
    <DenseContentCard {...page} cardData={card} />
  </>
);

beforeEach(startProgramsStore);

test('a card opens its content, and its save button only saves', async () => {
  const { pageInFront } = await show(<ContentCard {...page} cardData={card} />);

  pressSave('Save Disco');
  await waitFor(() => expect(savedIds()).toEqual([card.contentId]));
  expect(pageInFront().name).toBe('Page');

  fireEvent.click(screen.getByRole('button', { name: 'Disco, Beginner, 25 min workout' }));
  expect(pageInFront()).toMatchObject({
    name: 'MyLabsWorkoutDetailPage',
    params: { contentId: card.contentId },
  });
});

test('every card of a content knows that it was saved or taken off', async () => {
  await show(bothCards);

  pressSave('Save Disco');
  await waitFor(() => expect(saveButtons('Saved: Disco')).toHaveLength(2));
  await settle();
  pressSave('Saved: Disco');
  await waitFor(() => expect(saveButtons('Save Disco')).toHaveLength(2));
  expect(savedIds()).toEqual([]);
});

test('what can’t be taken off stays on the list, and the person reads why', async () => {
  await show(<ContentCard {...page} cardData={card} />);
  pressSave('Save Disco');
  await waitFor(() => expect(savedIds()).toHaveLength(1));
  await settle();

  simulatedPhone.network.goOffline();
  pressSave('Saved: Disco');
  await waitFor(() => expect(toastApi.get().toast.at(-1)?.text).toMatch(/You're offline/));
  await waitFor(() => expect(saveButtons('Saved: Disco')).toHaveLength(1));
  expect(savedIds()).toHaveLength(1);
});

test('what one person has saved late isn’t on the next one’s list', async () => {
  await show(<ContentCard {...page} cardData={card} />);
  const answer = simulatedPhone.steps.stopAfter(ASSOCIATIONS);
  pressSave('Save Disco');
  await answer.reached;

  await act(async () => {
    await Authentication.setCurrentPersonId(THEO);
    dispatch(getActionCreators().clearLabDomainState());
  });
  answer.goOn();
  await settle();
  expect(saveButtons('Save Disco')).toHaveLength(1);
  expect(savedIds(THEO)).toEqual([]);
});

test.each([
  { duration: 90, contentType: 'RECIPE', shown: '1 h 30 min', spoken: '1 h 30 min recipe' },
  { duration: 60, contentType: 'WORKOUT', shown: '1 h', spoken: '1 h workout' },
  { duration: 45, contentType: 'SLEEP_SINGLE', shown: '45 min', spoken: '45 min session' },
  { duration: 4, contentType: 'PROGRAM', shown: '4 week program', spoken: '4 week program' },
] as const)(
  'a $contentType of $duration shows "$shown" and says "$spoken"',
  async ({ shown, spoken, ...content }) => {
    const unit = content.contentType === 'PROGRAM' ? 'WEEK' : 'MINUTE';
    const duration = { value: content.duration, unit, description: '' };
    await show(<ContentCard {...page} cardData={createCard({ ...content, duration })} />);

    const texts = screen.getAllByText((_, element) => element?.textContent === shown);
    expect(texts.length).toBeGreaterThan(0);
    screen.getByRole('button', { name: `Disco, Beginner, ${spoken}` });
  },
);

test('a finished program tells when it was and how many days were done, and opens its results', async () => {
  const day = (outcomeState: 'ADHERED' | 'NO_DATA') => ({
    dayId: outcomeState,
    startTime: '',
    endTime: '',
    outcome: { outcomeState },
  });
  const days = [day('ADHERED'), day('NO_DATA')];
  const { pageInFront } = await show(
    <ProgramResultsCard
      userExperiment={{
        userExperimentInstance: {
          experimentInstanceId: 'stairs-1',
          experimentInstanceVersion: 1,
          experimentId: 'stairs',
          experimentVersion: '3',
          status: 'COMPLETED',
          // Midnight in Tokyo, where the date is one day ahead.
          startTime: Date.parse('2025-05-29T00:00+09:00'),
          expectedEndTime: Date.parse('2025-06-05T00:00+09:00'),
          createdTime: 0,
          userTimeZone: 'Asia/Tokyo',
        },
        adherence: {
          segments: [{ ...day('NO_DATA'), segmentId: 'week', days }],
          rate: { isAdhered: false, value: 0.5 },
        },
      }}
    />,
  );

  fireEvent.click(screen.getByRole('button', { name: /May 29 – Jun 4.*1 of 2 days done/ }));
  expect(pageInFront()).toMatchObject({
    name: 'RiDezResultsPage',
    params: { experimentInstanceId: 'stairs-1' },
  });
});

test('of a thousand cards only those near the screen are drawn, each once', async () => {
  const drawn: string[] = [];
  const countedCard = (index: number) => {
    const contentId = `workout-${index}`;
    const data = createCard({ contentId });
    // The title counts the draws, as a card reads it each time.
    return Object.defineProperty(data, 'title', {
      get() {
        drawn.push(contentId);
        return contentId;
      },
    });
  };
  const toItem = (cardData: ReturnType<typeof createCard>) => ({
    key: cardData.contentId,
    component: ContentCard,
    data: { ...page, cardData },
  });
  const firstPages = Array.from({ length: 980 }, (_, index) => toItem(countedCard(index)));
  let showMore = () => {};
  function List() {
    const [items, setItems] = useState(firstPages);
    showMore = () =>
      setItems([...items, ...Array.from({ length: 20 }, (_, at) => toItem(countedCard(980 + at)))]);
    return <RivuzeScrollingPageList listData={items} />;
  }
  await show(<List />);
  await settle();
  const first = new Set(drawn);
  expect(first.size).toBeGreaterThan(2);
  expect(first.size).toBeLessThan(60);

  drawn.length = 0;
  act(showMore);
  act(() => dispatch(getActionCreators().updateCompletedHealthSessionInstances([])));
  await settle();
  expect(drawn).toEqual([]);
});
