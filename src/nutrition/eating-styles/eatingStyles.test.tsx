/*
 * Checks the eating style catalogue, cards, chart, sheet and confirmation by what they render and
 * report. Most parts come through the folder's index, as other code would import them, while the
 * two description measures come straight from the card's module. Components are rendered into a
 * DOM and found by role, text or test ID. Several cases sit exactly on a limit, so moving a
 * threshold by one point makes them fail.
 */
import { fireEvent, render, screen, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { resizeWindow } from '#simulator/testing';

import {
  getDescriptionHeight,
  getDescriptionLineNumbers,
} from './carousel/EatingStyleCarouselCard';
import {
  CarouselCardImageContainer,
  EATING_STYLE_DATA,
  EatingStyleCarouselCard,
  EatingStyleInfo,
  GenerateMealConfirmationButton,
  GenerateMealPreferenceList,
  getEatingStyleContent,
  getScrollPosition,
  MacroNutrientChart,
} from './index';

/**
 * Real catalogue content, which spares the sheet's test from making up every text.
 */
const VEGAN = getEatingStyleContent('VEGAN');

// Compares the two views of the catalogue, the cards and the sheet's content, for each style that
// can be chosen.
test('each style has its own picture, and targets that make up a whole', () => {
  // A set drops duplicates, so two styles sharing a picture would lower the count.
  expect(new Set(EATING_STYLE_DATA.map(({ cardImageUrl }) => cardImageUrl)).size).toBe(7);
  for (const { eatingStyle, title } of EATING_STYLE_DATA) {
    const { name, macroNutrientRatios, thingsToKnow } = getEatingStyleContent(eatingStyle);
    const { carbRatio, proteinRatio, fatRatio } = macroNutrientRatios;
    // One comparison covers both facts, and a failure shows the style's name beside its sum. For
    // vegan the sum is 55 + 15 + 30 = 100.
    expect([name, carbRatio + proteinRatio + fatRatio]).toEqual([title, 100]);
    // The foods are one string split at line breaks. A text without breaks would give a single
    // entry and fail here.
    expect(thingsToKnow.keyFoods.length).toBeGreaterThan(1);
  }
  // This style can no longer be chosen, but a phone may still have it stored.
  expect(getEatingStyleContent('CLEAN_EATING').name).toBe('Classic');
});

// The click lands on the picture inside the card and has to bubble up to the button.
test('a press anywhere on a card reports its style once', () => {
  const onPress = vi.fn();
  const [classic] = EATING_STYLE_DATA;
  if (!classic) throw new Error('There is no style.');
  render(<EatingStyleCarouselCard {...classic} onPress={onPress} activeEatingStyle />);
  const card = screen.getByRole('button', { name: /Classic/ });
  fireEvent.click(within(card).getByTestId('card-image'));
  // Comparing the full list of calls proves two things: there was one call, and it received the
  // style alone, without the press event.
  expect(onPress.mock.calls).toEqual([['CLASSIC']]);
  within(card).getByText('Active');
});

// Both a meal and an active style are given, so the badge has to choose between them.
test('a meal stands on its picture, before an active style', () => {
  render(
    <CarouselCardImageContainer width={200} cardImageUrl="" mealType="LUNCH" activeEatingStyle />,
  );
  // This lookup throws if it finds several matches, so it also proves that the two badges don't
  // appear together.
  expect(screen.getByTestId('image-badge-test-id').textContent).toBe('Lunch');
});

// The limit lies between 340 and 341. Both rows amount to 16 points a line: 64 / 4 and 48 / 3.
test.each([
  [340, 64, 4],
  [341, 48, 3],
])('in a window %i wide a description has %i points and %i lines', (width, height, lines) => {
  // The window has to be resized first, since both functions take no arguments and measure when
  // called.
  resizeWindow({ width });
  expect([getDescriptionHeight(), getDescriptionLineNumbers()]).toEqual([height, lines]);
});

// The shares add up to 90 on purpose. A chart that scaled them to 100 would print other numbers.
test('the chart names its slices and prints what it was given', () => {
  const ratios = { carbRatio: 40, proteinRatio: 20, fatRatio: 30 };
  render(<MacroNutrientChart ratios={ratios} testID="menu" />);
  // The ID grows from the right: "menu" gets "ratio-chart" put before it, and then "chart-legend".
  expect(screen.getByTestId('chart-legend-ratio-chart-menu').textContent).toBe(
    'Carbohydrates40%Protein20%Fats30%',
  );
  expect(screen.getAllByTestId('chart-slice')).toHaveLength(3);
  // The query variant returns null where the get variant would throw, so it can prove an absence.
  expect(screen.queryByTestId('chart-title-ratio-chart-menu')).toBeNull();
});

// With 500 of 900 points showing, the bottom begins at 390, because 390 + 500 reaches 900 - 10. In
// the last row 500 is already beyond 505 - 10, so the position is the bottom without any
// scrolling.
test.each([
  [0, 900, 'TOP'],
  [10, 900, 'TOP'],
  [11, 900, 'MIDDLE'],
  [390, 900, 'BOTTOM'],
  // The whole content fits.
  [0, 505, 'BOTTOM'],
])('scrolled by %i in %i points, 500 of which show: %s', (y, height, position) => {
  const scroll = { contentOffset: { x: 0, y }, layoutMeasurement: { width: 300, height: 500 } };
  expect(getScrollPosition({ ...scroll, contentSize: { width: 300, height } })).toBe(position);
});

// Clicks the choice three times: when it is free, while it is loading, and when it is disabled by
// the caller. Just the first may count.
test('the sheet reports a choice, and takes none while one is stored', () => {
  const onEatingStyleSelected = vi.fn();
  const onInfoModalClosed = vi.fn();
  const sheet = { ...VEGAN, visible: true, onEatingStyleSelected, onInfoModalClosed };
  const { rerender } = render(<EatingStyleInfo {...sheet} isLoading={false} />);
  screen.getByText('Beans, lentils and tofu');
  fireEvent.click(screen.getByRole('button', { name: 'Choose this style' }));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));

  // A function, so that the button is looked up afresh after each new render.
  const button = () => screen.getByTestId('eating-style-selection-button');
  rerender(<EatingStyleInfo {...sheet} isLoading />);
  fireEvent.click(button());
  rerender(
    <EatingStyleInfo {...sheet} isLoading={false} isButtonDisabled buttonTextOverride="Yours" />,
  );
  fireEvent.click(button());
  expect(button().textContent).toBe('Yours');
  expect(onEatingStyleSelected).toHaveBeenCalledOnce();
  expect(onInfoModalClosed).toHaveBeenCalledOnce();
});

test('the confirmation lists the new choices first, and closes before the menu is made', () => {
  // Both callbacks write to one list, which records their order as well as their calls.
  const steps: string[] = [];
  render(
    <>
      <GenerateMealPreferenceList
        defaultPreferenceList={[{ title: 'Eating style', content: 'Classic' }]}
        dynamicPreferenceList={[{ title: 'Cuisines', content: 'Thai' }]}
      />
      <GenerateMealConfirmationButton
        isManualMealPlanCreation={false}
        closeGenerateMealConfirmationModal={() => steps.push('close')}
        reloadMealPlannerPage={() => steps.push('reload')}
      />
    </>,
  );
  // Anchored at the start, so nothing may come before the new choices.
  expect(document.body.textContent).toMatch(/^CuisinesThaiEating styleClassic/);
  fireEvent.click(screen.getByRole('button', { name: 'Create my menu' }));
  expect(steps).toEqual(['close', 'reload']);
});
