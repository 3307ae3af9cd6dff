import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import {
  resetEducationCarouselDismissStates,
  RivuzeDomainEducationCarousel,
  shouldShowEducationCarousel,
} from '#ui/lists';

import { markEducationCarouselAsDismissed } from './dismissStates';

const { metrics, steps, storage } = simulatedPhone;
const KEY = 'RivuzeDomainEducationCarousel_Sleep';

beforeEach(resetEducationCarouselDismissStates);

const cardProps = [
  { title: 'Your score', description: 'From 0 to 100.' },
  { title: 'That is all', description: 'Sleep well.', isEndCard: true },
];

const carousel = (id = 'Sleep') => (
  <RivuzeDomainEducationCarousel carouselId={id} cardProps={cardProps} />
);
const isOnScreen = () => screen.queryByText('Your score') !== null;

test('all who ask share one read, which is counted once', async () => {
  const answers = await Promise.all(['Sleep', 'Sleep'].map(shouldShowEducationCarousel));
  storage.setFailing(true);

  expect([...answers, await shouldShowEducationCarousel('Sleep')]).toEqual([true, true, true]);
  expect(metrics.values('Sleep', 'Visibility')).toEqual([1]);
});

test('any stored value hides it, until a reset, which leaves other keys alone', async () => {
  storage.set(KEY, '');
  storage.set('other', 'kept');
  expect(await shouldShowEducationCarousel('Sleep')).toBe(false);

  await resetEducationCarouselDismissStates();

  expect(await shouldShowEducationCarousel('Sleep')).toBe(true);
  expect(storage.get('other')).toBe('kept');
  expect(metrics.values('Sleep', 'Visibility')).toEqual([0, 1]);
});

test('a dismissal wins over a read that ends after it', async () => {
  const stop = steps.stopAfter('KeyValueStore.getItem');
  const slowAnswer = shouldShowEducationCarousel('Sleep');
  await stop.reached;
  await markEducationCarouselAsDismissed('Sleep');
  stop.goOn();

  expect([await slowAnswer, await shouldShowEducationCarousel('Sleep')]).toEqual([false, false]);
});

test('a storage that fails shows nothing, and nothing of that is remembered', async () => {
  storage.setFailing(true);
  expect(await shouldShowEducationCarousel('Sleep')).toBe(false);
  await expect(markEducationCarouselAsDismissed('Sleep')).rejects.toThrow(Error);

  storage.setFailing(false);
  expect(await shouldShowEducationCarousel('Sleep')).toBe(true);
});

test.each(['Dismiss Good to know', 'Got it'])(
  '"%s" hides it at once and for good',
  async (name) => {
    const { rerender } = render(carousel());
    expect(isOnScreen()).toBe(false);

    fireEvent.click(await screen.findByRole('button', { name }));
    expect(isOnScreen()).toBe(false);
    await vi.waitFor(() => expect(metrics.values('Sleep', 'Dismiss')).toEqual([1]));
    expect(storage.get(KEY)).toBe('DismissedEducationCard');

    rerender(carousel('Activity'));
    await screen.findByText('Your score');
  },
);

test('read ahead of time, it is there in the first draw; a failed dismissal hides it too', async () => {
  await shouldShowEducationCarousel('Sleep');
  render(carousel());
  expect(isOnScreen()).toBe(true);

  storage.setFailing(true);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Got it' })));
  expect(isOnScreen()).toBe(false);
});
