import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  carouselCardTestProps,
  emptyCarouselCardTestProps,
} from '../../../developer/samples/carouselCards';
import { startNutrition } from '../../../nutrition.fixtures';
import { MealPlannerContext, type MealPlannerContextValue } from '../../MealPlannerContext';
import { UpNextCarousel } from './UpNextCarousel';

beforeEach(startNutrition);

test.each([
  ['2025-06-14T12:00', 'Up next today and tomorrow'],
  ['2025-06-15T12:00', 'Up next today'],
])('at %s the title is "%s"', (time, title) => {
  simulatedPhone.clock.set(time);
  render(<UpNextCarousel carouselCardProps={emptyCarouselCardTestProps} testID="up-next" />);
  screen.getByRole('heading', { name: title });
  screen.getByTestId('empty_carousel_card');
});

test('the dots of a card act on its own meal', () => {
  const planner: MealPlannerContextValue = {
    mealPlanComponents: [],
    imageSrcMap: new Map(),
    adheredComponents: [],
    onAdherenceTriggered() {},
    onDeleteMealComponent: vi.fn(async () => {}),
    onAddToShoppingList: vi.fn(async () => {}),
    onAddAllToGroceryList: async () => {},
  };
  render(
    <MealPlannerContext value={planner}>
      <UpNextCarousel carouselCardProps={carouselCardTestProps} testID="up-next" />
    </MealPlannerContext>,
  );
  const act = (index: number, action: string) => {
    fireEvent.click(screen.getAllByTestId('overflow-indicator-carousel')[index] ?? document.body);
    fireEvent.click(screen.getByRole('button', { name: action }));
  };

  act(1, 'Add to shopping list');
  expect(planner.onAddToShoppingList).toHaveBeenCalledExactlyOnceWith('sample-LUNCH');
  act(2, 'Delete from menu');
  expect(planner.onDeleteMealComponent).toHaveBeenCalledExactlyOnceWith({
    mealComponentId: 'sample-DINNER',
    date: expect.anything(),
    mealType: 'DINNER',
    servingCount: 1,
    chosenBy: 'SERVICE',
    consumable: expect.objectContaining({ displayName: 'Lentil soup with lemon' }),
  });
});
