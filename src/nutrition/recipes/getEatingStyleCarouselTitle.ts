import type { EatingStyle } from '#nutrition/base';
import { getEatingStyleContent } from '#nutrition/eating-styles';
import { getString } from '#nutrition/strings';

/**
 * The title of a carousel, such as "More vegan recipes". Without a style, it's that of "CLASSIC".
 */
export function getEatingStyleCarouselTitle(eatingStyle: EatingStyle = 'CLASSIC'): string {
  const { allLowerName } = getEatingStyleContent(eatingStyle);
  return `${getString('more')} ${allLowerName} ${getString('recipes')}`;
}
