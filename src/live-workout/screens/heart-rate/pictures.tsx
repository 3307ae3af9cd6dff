/*
 * Draws the hearts and night backgrounds as vector pictures from shared path strings and theme
 * colors. Two small factories do the drawing, so variants differ only in a color or in the moon.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import { importSvg } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * Runs from the bottom tip at 70,122 up the left side to the notch at 70,31 and is left open.
 * HEART continues it down the right side, while closing it at once gives a straight edge along the
 * middle.
 */
const LIT_SIDE = 'M70 122C32 92 14 70 14 46A31 31 0 0 1 45 16C56 16 64 22 70 31';
const HEART = `${LIT_SIDE}C76 22 84 16 95 16A31 31 0 0 1 126 46C126 70 108 92 70 122Z`;

function drawHeart(color: string) {
  return importSvg({
    width: 140,
    height: 140,
    draw: () => (
      <>
        <Path d={HEART} fill={color} />
        <Path d={`${LIT_SIDE}Z`} fill={colors.coreWhite} fillOpacity={0.16} />
      </>
    ),
  });
}

export const LiveHrHeartSpace200 = drawHeart(colors.space200);
export const LiveHrHeartTropical250 = drawHeart(colors.tropical250);
export const LiveHrHeartTropical300 = drawHeart(colors.tropical300);
export const LiveHrHeartTropical400 = drawHeart(colors.tropical400);

/**
 * Later shapes cover earlier ones, so the hills go from the farthest to the nearest. Each runs
 * down to 740 to fill the picture below its crest.
 */
const drawNight = ({ hasMoon }: { hasMoon: boolean }) =>
  importSvg({
    width: 390,
    height: 740,
    draw: () => (
      <>
        <Rect width={390} height={740} fill={colors.space500} />
        {hasMoon && <Circle cx={300} cy={168} r={22} fill={colors.space300} />}
        <Path
          d="M0 532C58 478 132 480 196 522C254 488 326 486 390 528V740H0Z"
          fill={colors.space460}
          fillOpacity={0.6}
        />
        <Path
          d="M0 590C84 540 170 558 238 594C292 566 346 570 390 588V740H0Z"
          fill={colors.space460}
        />
        <Path d="M0 656C112 612 258 622 390 660V740H0Z" fill={colors.coreDark} />
      </>
    ),
  });

/** A picture of hills at night, dark enough for white text. */
export const LiveHrBackground = drawNight({ hasMoon: true });
/** The same hills with an empty sky, as other things are shown there. */
export const LiveWorkoutBackground = drawNight({ hasMoon: false });
