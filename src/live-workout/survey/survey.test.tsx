import { fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';

import GryphUserFeedbackDebugPage from './developer/GryphUserFeedbackDebugPage';

const survey = () => within(screen.getByRole('dialog'));
const press = (name: string) => fireEvent.click(survey().getByRole('button', { name }));
const slide = (value: number) =>
  fireEvent.change(survey().getByRole('slider'), { target: { value } });
const submit = () => survey().getByText('Submit').closest('button');
const answers = () =>
  ['survey-is-liked', 'survey-rpe'].map((testId) => screen.getByTestId(testId).textContent);

test.each([
  { name: 'thumbs up', answer: () => press('Thumbs up'), expected: ['true', ''] },
  {
    name: 'a thumb that changed its mind',
    answer: () => ['Thumbs up', 'Thumbs down'].forEach(press),
    expected: ['false', ''],
  },
  { name: 'the slider alone', answer: () => slide(7.4), expected: ['', '7'] },
  {
    name: 'a thumb taken back, and the slider',
    answer: () => {
      ['Thumbs up', 'Thumbs up'].forEach(press);
      slide(7.5);
    },
    expected: ['', '8'],
  },
])('$name is an answer', async ({ answer, expected }) => {
  render(<GryphUserFeedbackDebugPage />);
  expect(submit()?.disabled).toBe(true);
  answer();
  press('Submit');

  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(answers()).toEqual(expected);
});

test('a survey that is opened again still has its answers', () => {
  render(<GryphUserFeedbackDebugPage />);
  press('Thumbs down');
  press('Submit');
  fireEvent.click(screen.getByRole('button', { name: 'Open survey modal' }));

  const thumb = survey().getByRole('button', { name: 'Thumbs down' });
  expect(thumb.getAttribute('aria-pressed')).toBe('true');
});
