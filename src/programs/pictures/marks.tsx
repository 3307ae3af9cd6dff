import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const drawMark = (fill: string, stroke: string, sign: string) =>
  importSvg({
    width: 24,
    height: 24,
    draw: () => (
      <>
        <Circle cx={12} cy={12} r={11} fill={fill} />
        <Path
          d={sign}
          fill="none"
          stroke={stroke}
          strokeWidth={2.25}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    ),
  });

// Marks for whether a day was done.
export const RiDezAdherenceYes = drawMark(colors.brand600, colors.coreWhite, 'm7.5 12.5 3 3 6-6.5');
export const RiDezAdherenceNo = drawMark(colors.core300, colors.core800, 'm8.5 8.5 7 7m0-7-7 7');

/** A flame for a streak. There is one for every few days in a row. */
export const RiDezAdherenceStreakFire = importSvg({
  width: 24,
  height: 32,
  draw: () => (
    <>
      <Path
        d="M13 1c1 7 10 10 10 20 0 6-5 10-11 10S1 27 1 21c0-5 3-7 4-11 3 1 4 3 4 5 4-3 5-8 4-14z"
        fill={pictureTones.activity.light}
      />
      <Path
        d="M12.500 14c0 4 5 5.500 5 10.500 0 3.500-2.500 5.500-5.500 5.500S6.500 28 6.500 24.500c0-3 1.500-4 2-6 1.500.5 2 1.500 2 2.500 1.500-2 2-4 2-7z"
        fill={pictureTones.food.accent}
      />
    </>
  ),
});

const CORNERS = 12;
const CORNER_RADIUS = 8;

/** A wax seal with room for a white number. */
const drawSticker = (fill: string, rim: string) =>
  importSvg({
    width: 80,
    height: 80,
    draw: () => (
      <>
        <G fill={rim}>
          {Array.from({ length: CORNERS }, (_, corner) => {
            const angle = (2 * Math.PI * corner) / CORNERS;
            return (
              <Circle
                key={corner}
                cx={40 + 31 * Math.cos(angle)}
                cy={40 + 31 * Math.sin(angle)}
                r={CORNER_RADIUS}
              />
            );
          })}
          <Circle cx={40} cy={40} r={33} />
        </G>
        <Circle cx={40} cy={40} r={30} fill={fill} />
      </>
    ),
  });

export const RiDezTotalExpSticker = drawSticker(pictureTones.mind.dark, pictureTones.mind.main);
export const RiDezTotalExpGreenSticker = drawSticker(
  pictureTones.band.light,
  pictureTones.band.main,
);

/** The shadow under a large number. */
export const LabCountShadow = importSvg({
  width: 96,
  height: 16,
  draw: () => <Ellipse cx={48} cy={8} rx={48} ry={8} fill={pictureTones.band.shadow} />,
});

/** A ribbon with folded ends, for the top of a card. */
export const LabCompleteBanner = importSvg({
  width: 240,
  height: 48,
  draw: () => (
    <>
      <Path d="M4 14h44v34H4l12-17z" fill={pictureTones.band.main} />
      <Path d="M236 14h-44v34h44l-12-17z" fill={pictureTones.band.main} />
      <Path d="M32 38h16v10zM208 38h-16v10z" fill={pictureTones.band.dark} />
      <Rect x={32} width={176} height={38} fill={pictureTones.band.light} />
      <Path
        d="m98 19 6 6 11-12"
        transform="translate(14 0)"
        fill="none"
        stroke={colors.coreWhite}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
});
