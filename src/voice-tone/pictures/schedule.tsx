/*
 * Draws one wave of nine bars in four variants, which differ in how many bars are colored and in
 * which color.
 */
import { Rect } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const WIDTH = 64;
const HEIGHT = 32;
const BAR = 4;
const HEIGHTS = [10, 18, 26, 14, 22, 30, 16, 24, 12];

/** Draws a voice as bars. `heard` tells which of them the band has heard. */
function createWave(heard: (place: number) => boolean, color: string) {
  return importSvg({
    width: WIDTH,
    height: HEIGHT,
    // The bars run from x = 2 to 62, leaving 2 units free on both sides of the 64. Heights are
    // keys and must stay distinct.
    draw: () =>
      HEIGHTS.map((height, place) => (
        <Rect
          key={height}
          x={2 + place * 7}
          y={(HEIGHT - height) / 2}
          width={BAR}
          height={height}
          rx={BAR / 2}
          fill={heard(place) ? color : colors.core300}
        />
      )),
  });
}

/**
 * Picks the places 1, 4 and 7, so three of nine bars are colored.
 */
const everyThird = (place: number) => place % 3 === 1;
const all = () => true;

export const VbmLessToneActive = createWave(everyThird, colors.brand600);
export const VbmLessToneInactive = createWave(everyThird, colors.core600);
export const VbmMoreToneActive = createWave(all, colors.brand600);
export const VbmMoreToneInactive = createWave(all, colors.core600);
