/*
 * Walks through the app from an empty home to check two ways to the heart-rate page. Opening the
 * live workout offers it as an unselected tab, which must not count as a visit, while the button
 * on the activity page must.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { analytics } = simulatedPhone;
/**
 * Some events carry an action and others only an ingress, so the list mixes both in order.
 */
const visits = () =>
  analytics
    .events()
    .filter(({ attributes }) => attributes.pageId === 'LiveHeartRate')
    .map(({ attributes }) => attributes.action ?? attributes.ingress);

test("activity's carousel leads to the live heart rate, and only a page that is seen is visited", async () => {
  simulatedPhone.reset({ paired: true });
  await startOnEmptyHome();
  await openPage('LiveWorkoutLivePage');
  const tab = await screen.findByRole('tab', { name: 'Heart rate' });
  expect(visits()).toEqual([]);
  expect(tab.getAttribute('aria-selected')).not.toBe('true');

  await openPage('ActivityPage');
  fireEvent.click(await screen.findByRole('button', { name: 'Show your live heart rate' }));
  await screen.findByRole('group', { name: /beats per minute/ });
  await vi.waitFor(() => expect(visits()).toEqual(['Connect', 'activity_carousel']));
});
