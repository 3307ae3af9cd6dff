import { navigate } from '#core/navigation';
import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  nutritionHubTabTapEvent,
} from '#nutrition/base';

export function openMenu(eventName: string): void {
  logNutritionAnalyticsEvent(eventName, {}, {});
  logNutritionStandardizedEvent(nutritionHubTabTapEvent);
  navigate('MealPlanPage');
}
