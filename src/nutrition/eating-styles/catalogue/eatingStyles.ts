import type { EatingStyle } from '#nutrition/base';
import type { MacronutrientRatio } from '#nutrition/client';
import { getPictureUrl, type PictureFile } from '#nutrition/pictures';
import { getString, type NutritionStringKey } from '#nutrition/strings';

/** An eating style as its card shows it. */
export interface EatingStyleCardData {
  cardImageUrl: string;
  title: string;
  description: string;
  eatingStyle: EatingStyle;
  testID: string;
}

export interface ThingsToKnow {
  potentialBenefits: readonly string[];
  potentialPitfalls: readonly string[];
  keyFoods: readonly string[];
  proTip: string;
}

/** An eating style as its sheet explains it. */
export interface EatingStyleContent {
  name: string;
  /** The style's name in a title of capitals. `name` is for use within a sentence. */
  allCapsName: string;
  allLowerName: string;
  description: string;
  imageUrl: string;
  /** The targets of a menu of this style, in percent. */
  macroNutrientRatios: MacronutrientRatio;
  thingsToKnow: ThingsToKnow;
}

type TextName<Key> = Key extends `eating_style_tip_${infer Name}` ? Name : never;

type Row = readonly [
  eatingStyle: EatingStyle,
  name: TextName<NutritionStringKey>,
  picture: PictureFile,
  carbs: number,
  protein: number,
  fats: number,
];

const CLASSIC: Row = ['CLASSIC', 'real_foods', 'gaeybvzkyv.jpg', 50, 20, 30];

const STYLES: readonly Row[] = [
  CLASSIC,
  ['MEDITERRANEAN', 'mediterranean', 'cvhgigxisk.jpg', 40, 20, 40],
  ['NORDIC', 'nordic', 'ugezqayemi.jpg', 45, 20, 35],
  ['VEGETARIAN', 'vegetarian', 'iqgtlsnvju.jpg', 50, 15, 35],
  ['PALEO_FRIENDLY', 'paleo', 'yywkikfwmi.jpg', 30, 30, 40],
  ['KETOGENIC_FRIENDLY', 'ketogenic', 'iqoqrvqgbg.jpg', 10, 20, 70],
  ['VEGAN', 'vegan', 'xanbnqcihb.jpg', 55, 15, 30],
];

/** The styles that a person can choose, in the order in which they are shown. */
export const EATING_STYLE_DATA: readonly EatingStyleCardData[] = STYLES.map(
  ([eatingStyle, name, picture]) => ({
    cardImageUrl: getPictureUrl(picture),
    title: getString(`eating_style_${name}`),
    description: getString(`eating_style_description_${name}`),
    eatingStyle,
    testID: `eating_style_carousel_card_${name}`,
  }),
);

/** Texts and targets of a style. One that can no longer be chosen counts as classic. */
export function getEatingStyleContent(eatingStyle: EatingStyle): EatingStyleContent {
  const row = STYLES.find(([style]) => style === eatingStyle) ?? CLASSIC;
  const [, name, picture, carbRatio, proteinRatio, fatRatio] = row;
  const linesOf = (topic: 'benefits' | 'pitfalls' | 'foods') =>
    getString(`eating_style_${topic}_${name}`).split('\n');

  return {
    name: getString(`eating_style_${name}`),
    allCapsName: getString(`eating_style_${name}_all_caps`),
    allLowerName: getString(`eating_style_${name}_all_lower`),
    description: getString(`eating_style_description_${name}`),
    imageUrl: getPictureUrl(picture),
    macroNutrientRatios: { carbRatio, proteinRatio, fatRatio },
    thingsToKnow: {
      potentialBenefits: linesOf('benefits'),
      potentialPitfalls: linesOf('pitfalls'),
      keyFoods: linesOf('foods'),
      proTip: getString(`eating_style_tip_${name}`),
    },
  };
}
