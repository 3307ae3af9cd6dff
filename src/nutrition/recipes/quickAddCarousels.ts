import { getString, type NutritionStringKey } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';

interface QuickAddCarousel {
  title: string;
  recipeFilters: readonly FilterParam[];
}

const createCarousel = (
  key: NutritionStringKey,
  type: string,
  value: string,
): QuickAddCarousel => ({ title: getString(key), recipeFilters: [{ type, value }] });

/** The carousels of the page on which a day is planned. */
export const QUICK_ADD_CAROUSEL_DATA: readonly QuickAddCarousel[] = [
  createCarousel('quick_add_carousel_title_soup', 'COURSE_TYPE', 'SOUP'),
  createCarousel('quick_add_carousel_title_salad', 'COURSE_TYPE', 'SALAD'),
  createCarousel('quick_add_carousel_title_pasta', 'MAIN_INGREDIENT', 'PASTA'),
  createCarousel('quick_add_carousel_title_rice_and_grains', 'MAIN_INGREDIENT', 'RICE_AND_GRAINS'),
  createCarousel('quick_add_carousel_title_breakfast', 'MEAL_TYPE', 'BREAKFAST'),
  createCarousel('quick_add_carousel_title_snack', 'MEAL_TYPE', 'SNACK'),
  createCarousel('quick_add_carousel_title_beverages', 'COURSE_TYPE', 'BEVERAGES'),
];
