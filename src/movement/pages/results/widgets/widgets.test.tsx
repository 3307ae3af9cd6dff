/*
 * Checks the results widgets through what they render, and the indicator's place and the summary
 * through their return values. The summary cases share one earlier assessment and one list of
 * days, so a change to either affects several tests.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { assessmentOn } from '../../../views/scores/scores.fixtures';
import { getResultsSummaryDescription } from './getResultsSummaryDescription';
import {
  BraskInsightsCardCarousel,
  BraskResultsSummaryDescription,
  BraskScoreBarWidget,
  BraskScoreCardCarousel,
} from './index';
import { placeIndicator } from './scores/placeIndicator';

// From 3 to 4 the place falls, because the shift by half the mark begins once the place reaches 2.
// A score of 3 lies at 100 * 2 * (3 / 60) / 6 = 1.67 and stays; 4 lies at 2.22 and moves to 0.22.
test.each([
  [0, 0],
  [3, 1.67],
  [4, 0.22],
  [59, 30.78],
  [60, 33],
  [69, 48],
  [80, 66.33],
  [90, 82.85],
  [100, 98],
])('a score of %s is marked at %s % of the chart', (score, place) => {
  // One digit of precision accepts a difference below 0.05.
  expect(placeIndicator(score)).toBeCloseTo(place, 1);
});

/**
 * The cases below rely on this fixture having a total score of 70.
 */
const older = assessmentOn('2026-05-01');
/**
 * The first and the last day lie outside the two assessments of May 1 and May 29, which leaves 2.
 */
const days = ['2026-04-30', '2026-05-02', '2026-05-20', '2026-06-01'];

// A dot doesn't match a line break, so the pattern for the unknown days also proves that no second
// line follows. The empty list, in contrast, must give one. The gap of 9.6 is expected as 10.
test.each([
  ['a better one', 74, older, days, /gone up by 4 .*\n.* on 2 days/],
  ['the same', 70, older, [], /the same as last time\.\n.* you did no corrective exercises/],
  ['a worse one, while the days are unknown', 60.4, older, undefined, /gone down by 10\. .*\.$/],
  ['the first one', 70, undefined, days, /^Your movement score is 70\.$/],
  ['one without any movement', 0, undefined, undefined, /^We didn't see you move/],
])('the summary tells of %s', (_, total, previous, adherenceDates, text) => {
  const summary = getResultsSummaryDescription(
    assessmentOn('2026-05-29', { total }),
    previous,
    adherenceDates,
  );
  expect(summary).toMatch(text);
});

test('without a score there is no summary', () => {
  const withoutScore = assessmentOn('2026-05-29', { total: null });
  expect(getResultsSummaryDescription(withoutScore, older, days)).toBeNull();
});

test('the summary begins with the name, and has two paragraphs', () => {
  render(
    <BraskResultsSummaryDescription
      lastSessionDataResult={assessmentOn('2026-05-29')}
      preLastSessionDataResult={older}
      adherenceDates={days}
      userName="Maya"
    />,
  );
  // These queries throw when nothing matches, so they need no expect.
  screen.getByText('Maya -');
  screen.getByText(/^Between both assessments, you did your exercises on 2 days/);
});

test('scores that are missing read "--", and those that load show bars', () => {
  // The earlier score alone must not lead to a figure.
  const score = { score: null, prevScore: 70 };
  const { rerender } = render(
    <BraskScoreBarWidget data={{ mobility: score, stability: score, posture: score }} />,
  );
  expect(screen.getAllByText('--')).toHaveLength(3);
  // The same widget goes from missing scores to loading, where the skeletons are found by their
  // progressbar role.
  rerender(<BraskScoreBarWidget data={undefined} />);
  expect(screen.getAllByRole('progressbar')).toHaveLength(3);
});

test('an empty list of score cards holds the place of one', () => {
  render(<BraskScoreCardCarousel scoreDetails={[]} />);
  expect(screen.getAllByTestId('brask-empty-score-card')).toHaveLength(1);
});

// All four cards have the same new score, so the differences come from the earlier score and the
// category. Of the three that may show a change, the one from 60 to 60 has no arrow.
test('a card shows a change, unless there is none or it is about the best score', () => {
  const common = { metric: 'mobility', newScore: 60 } as const;
  render(
    <BraskInsightsCardCarousel
      insights={[
        { ...common, category: 'LOWEST SCORE', prevScore: 65, gap: -5 },
        { ...common, category: 'LOWEST SCORE', prevScore: 60, gap: 0 },
        { ...common, category: 'TOP IMPROVEMENT', prevScore: 58, gap: 2 },
        { ...common, category: 'HIGHEST SCORE', prevScore: 50, gap: 10 },
      ]}
    />,
  );
  // Looks up from each arrow to its parent for the number beside it. The result follows the order
  // of the insights and has no signs.
  expect(
    screen.getAllByLabelText(/^Gone/).map((arrow) => arrow.parentElement?.textContent),
  ).toEqual(['5 %', '2 %']);
  screen.getByText('Your mobility is your best score');
});
