import { TipColorfulPlate, TipCookAhead } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';

/** The texts of tips for `TipCard`. Don't change their keys, or closed tips come back. */
export const cookAheadTip = {
  tipKey: 'cook-ahead',
  headerText: getString('tip_card_header'),
  headerSubtitle: getString('tip_cook_ahead_subtitle'),
  description: getString('tip_cook_ahead_description'),
  imageUrl: TipCookAhead,
};

export const colorfulPlateTip = {
  tipKey: 'colorful-plate',
  headerText: getString('tip_card_header'),
  headerSubtitle: getString('tip_colorful_plate_subtitle'),
  description: getString('tip_colorful_plate_description'),
  imageUrl: TipColorfulPlate,
};
