import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { SessionResultsScoreRating } from './SessionResultsScoreRating';

const { events } = simulatedPhone.analytics;
const thumb = (name: 'Thumbs up' | 'Thumbs down') => screen.getByRole('button', { name });

test('a session is rated once', async () => {
  render(<SessionResultsScoreRating contentId="yoga" />);

  fireEvent.click(thumb('Thumbs up'));
  fireEvent.click(thumb('Thumbs up'));
  fireEvent.click(thumb('Thumbs down'));

  await expect
    .poll(() => events('labs_session_results_thumb_up'))
    .toMatchObject([{ attributes: { contentId: 'yoga' } }]);
  expect(events('labs_session_results_thumb_down')).toEqual([]);
  expect(thumb('Thumbs up').getAttribute('aria-pressed')).toBe('true');
});

test('without a content there is nothing to rate', () => {
  render(<SessionResultsScoreRating contentId={null} />);
  for (const one of [thumb('Thumbs up'), thumb('Thumbs down')]) {
    expect(one.getAttribute('aria-disabled')).toBe('true');
    fireEvent.click(one);
    expect(one.getAttribute('aria-pressed')).toBe('false');
  }
});
