import { beforeEach, expect, test } from 'vitest';

import { getPfpDomain, pfpActionCreators, type PFPDomainState } from '#fitness-plan';
import { dispatchPFPAction, momentNow, momentToLocalDate } from '#fitness-plan/base';
import { getLabDomain } from '#programs/base';

import { beginPlan } from '../upNext.fixtures';
import { getWeeklyPreviewParagraphText } from './getWeeklyPreviewParagraphText';
import { mapStateToWeeklyPreview } from './mapStateToWeeklyPreview';

const workout = { day: '2025-06-11', content: { contentId: 'any', contentType: 'WORKOUT' } };

function planWith(workoutsAWeek: number, done = 0): PFPDomainState {
  const plan = getPfpDomain();
  if (!plan.fitnessProgram) throw new Error('There is no plan.');
  const adherenceGoal = {
    adherenceGoalRange: { rangeFrom: workoutsAWeek, rangeTo: workoutsAWeek },
    exerciseLengthMinutes: { rangeFrom: 0, rangeTo: 35 },
  };
  return {
    ...plan,
    adherence: Array.from({ length: done }, () => workout),
    fitnessProgram: { ...plan.fitnessProgram, adherenceGoal },
  };
}

beforeEach(() => beginPlan());

test('the first week is shown until it is done, and then what is due by the end of the next', () => {
  dispatchPFPAction(
    pfpActionCreators.saveBenchmarksRecommendations(
      undefined,
      undefined,
      '2025-06-24',
      '2025-06-25',
    ),
  );
  const preview = (done: number) =>
    mapStateToWeeklyPreview({ pfpDomain: planWith(3, done), labDomain: getLabDomain() });

  expect(preview(2)).toMatchObject({
    headerText: 'Week 1',
    subheaderText: 'Jun 11 – 17',
    recommendationsCardsData: [],
    displayBodyScan: false,
  });
  expect(preview(3)).toMatchObject({
    headerText: 'Week 2',
    subheaderText: 'Jun 18 – 24',
    displayBodyScan: true,
    displayMovementAssessment: false,
  });
});

test('every week has its own words, also with a single workout', () => {
  const texts = [1, 3].flatMap((goal) =>
    Array.from({ length: 11 }, (_, week) => {
      const plan = planWith(goal);
      const startDate = momentToLocalDate(momentNow().minus({ weeks: week }));
      const program = plan.fitnessProgram && { ...plan.fitnessProgram, startDate };
      return getWeeklyPreviewParagraphText({ ...plan, fitnessProgram: program });
    }),
  );
  expect(new Set(texts).size).toBeGreaterThan(20);
  for (const text of texts) expect(text).not.toMatch(/[{}]|Something went wrong/);
});
