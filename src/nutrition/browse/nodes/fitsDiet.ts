import type { FilterParam } from '#programs/base';

const MEAT = ['BEEF', 'CHICKEN', 'GAME_AND_LAMB', 'PORK', 'TURKEY'];
const FROM_THE_SEA = ['FISH', 'SHELLFISH'];
const DAIRY = ['CHEESE', 'MILK_AND_DAIRY'];

/** The ingredients that each filter for a diet or an allergy excludes. */
const LEFT_OUT: Readonly<Record<string, readonly string[] | undefined>> = {
  DAIRY_FREE: DAIRY,
  EGG_FREE: ['EGGS'],
  EXCLUDES_RED_MEAT: ['BEEF', 'GAME_AND_LAMB', 'PORK'],
  FISH_FREE: ['FISH'],
  NUT_FREE: ['NUTS_AND_SEEDS'],
  SHELLFISH_FREE: ['SHELLFISH'],
  VEGAN: [...MEAT, ...FROM_THE_SEA, ...DAIRY, 'EGGS'],
  VEGETARIAN: [...MEAT, ...FROM_THE_SEA],
};

/** Whether recipes that match the filters can be made of this main ingredient. */
export const fitsDiet = (ingredient: string, filters: readonly FilterParam[]): boolean =>
  !filters.some(({ value }) => LEFT_OUT[value]?.includes(ingredient));
