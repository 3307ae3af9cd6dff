import { MealType } from '#nutrition/base';
import { getPictureUrl } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';

/** The types of meals, in the order of their buttons. */
export const mealTypes = [
  {
    mealType: MealType.BREAKFAST,
    name: getString('breakfast'),
    imageUrl: getPictureUrl('bqdaazzjdp.svg'),
  },
  { mealType: MealType.LUNCH, name: getString('lunch'), imageUrl: getPictureUrl('wiypepkkxz.svg') },
  {
    mealType: MealType.DINNER,
    name: getString('dinner'),
    imageUrl: getPictureUrl('lpfvizqumo.svg'),
  },
  { mealType: MealType.SNACK, name: getString('snack'), imageUrl: getPictureUrl('svqtcaasvb.svg') },
];
