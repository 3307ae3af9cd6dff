import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startNutrition, THEO } from '../../nutrition.fixtures';
import { getVeggiesAndFruits } from './getVeggiesAndFruits';
import { MacroNutrientGuidance } from './MacroNutrientGuidance';
import { TipCard } from './TipCard';
import { colorfulPlateTip, cookAheadTip } from './tips';
import { WeeklyFoodMetrics } from './WeeklyFoodMetrics';

const ratio = (carbRatio: number, proteinRatio: number, fatRatio: number) => ({
  carbRatio,
  proteinRatio,
  fatRatio,
});

const impressions = () =>
  simulatedPhone.analytics.events('IMPRESSION').map(({ attributes }) => attributes.objectId);

beforeEach(startNutrition);

test.each([
  [ratio(40, 20, 40), 'Your menu matches your eating style.'],
  [ratio(45, 20, 35), 'Your menu matches your eating style.'],
  [ratio(34, 26, 40), 'Add more carbohydrates to match your eating style.'],
  [ratio(47, 18, 35), 'Add more protein and fats to match your eating style.'],
  [ratio(30, 10, 30), 'Add more carbohydrates, protein and fats to match your eating style.'],
  [ratio(0, 0, 0), ''],
])('of %o it says "%s"', (actual, text) => {
  const target = ratio(40, 20, 40);
  const view = render(<MacroNutrientGuidance {...{ actual, target }} testID="menu" />);
  expect(view.container.textContent).toBe(text);
});

test('each time that the guidance changes sides, it is reported', async () => {
  const target = ratio(40, 20, 40);
  const show = (actual: typeof target) => (
    <MacroNutrientGuidance {...{ actual, target }} testID="menu" />
  );
  const { rerender } = render(show(target));
  rerender(show(ratio(41, 19, 40)));
  rerender(show(ratio(60, 20, 20)));
  screen.getByTestId('guidance-message-off-target-menu');
  rerender(show(target));
  const [on, off] = [
    'meal_planner_on_track_guidance_viewed',
    'meal_planner_off_track_guidance_viewed',
  ];
  await waitFor(() => expect(impressions()).toEqual([on, off, on]));
});

test('the bars are measured by the longest one', () => {
  const row = (title: string, amount: number) => ({ title, amount, color: 'red' });
  const weeklyMetrics = [
    row('Fruit', 1),
    row('Vegetables', 7.25),
    row('Nuts', 0),
    row('Beans', 3.625),
  ];
  render(<WeeklyFoodMetrics title="" description="" footnote="" weeklyMetrics={weeklyMetrics} />);
  const widths = weeklyMetrics.map(({ title }) => screen.getByTestId(`bar-${title}`).style.width);
  expect(widths.map(parseFloat)).toEqual([expect.closeTo(13.79, 1), 100, 1, 50]);
  expect(screen.getAllByTestId('num-servings').map(({ textContent }) => textContent)).toEqual([
    '1 serving',
    '7.3 servings',
    '0 servings',
    '3.6 servings',
  ]);
});

test('servings that nobody knows count as none', () => {
  expect(
    getVeggiesAndFruits([
      { mealComponentId: 'a', nutritionalMetadata: { fruitServings: 2, vegetableServings: 1.5 } },
      { mealComponentId: 'b', nutritionalMetadata: { vegetableServings: 1 } },
      { mealComponentId: 'c' },
    ]),
  ).toEqual({ numFruits: 2, numVeggies: 2.5 });
});

test('a tip that was closed is gone for good, for this person', async () => {
  const showTips = () =>
    render(
      <>
        <TipCard {...cookAheadTip} />
        <TipCard {...colorfulPlateTip} />
      </>,
    );
  const { unmount } = showTips();
  expect(screen.queryByText('Tip')).toBeNull();
  await screen.findByText('Put color on your plate');
  const [close] = screen.getAllByRole('button', { name: 'Close tip' });
  if (!close) throw new Error('There is no tip.');
  fireEvent.click(close);
  expect(screen.queryByText('Cook once, eat twice')).toBeNull();
  unmount();

  const again = showTips();
  await screen.findByText('Put color on your plate');
  expect(screen.queryByText('Cook once, eat twice')).toBeNull();
  again.unmount();

  await Authentication.setCurrentPersonId(THEO);
  showTips();
  await screen.findByText('Cook once, eat twice');
  await Authentication.setCurrentPersonId(MAYA);
});
