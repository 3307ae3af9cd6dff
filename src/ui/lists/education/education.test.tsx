import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import {
  resetEducationCarouselDismissStates,
  RivuzeDomainEducationCarousel,
  shouldShowEducationCarousel,
} from '#ui/lists';

import { markEducationCarouselAsDismissed } from './dismissStates';

const { metrics, storage } = simulatedPhone;
const { setCurrentPersonId } = Authentication;

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // This makes the memory of earlier tests belong to another person.
  await Authentication.clearCurrentPersonId();
  await setCurrentPersonId('person-maya');
});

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

test('what one person of a household has closed stays closed for them alone', async () => {
  render(carousel());
  fireEvent.click(await screen.findByRole('button', { name: 'Got it' }));
  await vi.waitFor(() => expect(metrics.values('Sleep', 'Dismiss')).toEqual([1]));

  await act(() => setCurrentPersonId('person-theo'));
  fireEvent.click(await screen.findByRole('button', { name: 'Got it' }));
  await vi.waitFor(() => expect(metrics.values('Sleep', 'Dismiss')).toEqual([1, 1]));

  await act(() => setCurrentPersonId('person-maya'));
  expect(await shouldShowEducationCarousel('Sleep')).toBe(false);
  expect(isOnScreen()).toBe(false);
});

test('what was closed in an earlier release stays closed, until a reset', async () => {
  storage.set('RivuzeDomainEducationCarousel_Sleep', 'DismissedEducationCard');
  storage.set('RivuzeDomainEducationCarousel_Activity', 'DismissedEducationCard');
  expect(await shouldShowEducationCarousel('Sleep')).toBe(false);

  await resetEducationCarouselDismissStates();
  const answers = ['Sleep', 'Activity'].map(shouldShowEducationCarousel);
  expect(await Promise.all(answers)).toEqual([true, true]);
});

test('a reset brings back what anybody has closed, and touches nothing else', async () => {
  storage.set('other', 'stays');
  await markEducationCarouselAsDismissed('Sleep');
  await setCurrentPersonId('person-theo');
  await markEducationCarouselAsDismissed('Activity');

  await resetEducationCarouselDismissStates();
  expect(await shouldShowEducationCarousel('Activity')).toBe(true);
  await setCurrentPersonId('person-maya');
  expect(await shouldShowEducationCarousel('Sleep')).toBe(true);
  expect(storage.get('other')).toBe('stays');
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
