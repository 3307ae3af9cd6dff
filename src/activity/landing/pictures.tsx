import { Circle, G, Path, Rect } from 'react-native-svg';

import { INTENSITY_COLORS } from '#activity/graphs';
import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const { disc, light, main, dark } = pictureTones.activity;
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export const ScoreInfoBike = importSvg({
  width: 212,
  height: 174,
  draw: () => (
    <>
      <Circle cx={106} cy={86} r={78} fill={disc} />
      <G {...LINE} strokeWidth={6}>
        <Circle cx={54} cy={134} r={32} stroke={dark} />
        <Circle cx={160} cy={134} r={32} stroke={dark} />
        <Path d="M54 134l32-42h58l-42 42zM86 92l16 42M160 134l-20-54" stroke={light} />
        <Path d="M118 52l14 24h12M84 80l28 20-8 30" stroke={main} strokeWidth={11} />
        <Path d="M84 78l32-26" stroke={main} strokeWidth={20} />
      </G>
      <Circle cx={134} cy={32} r={12} fill={main} />
    </>
  ),
});

export const ScoreInfoCat = importSvg({
  width: 96,
  height: 88,
  draw: () => (
    <>
      <Path {...LINE} d="M62 82q30 2 24-30" stroke={dark} strokeWidth={8} />
      <Path d="M18 88q-4-34 14-46h14q24 14 22 46z" fill={main} />
      <Path d="M18 6l13 10h14L58 6v26a20 18 0 0 1-40 0z" fill={light} />
    </>
  ),
});

export const LEVELS_BY_EFFORT = ['None', 'Low', 'Medium', 'High'] as const;

/**
 * A picture of the points for each level of effort. Harder minutes earn more. Each bar has a
 * quarter of the width.
 */
export const ScoreInfoActivityScoreInfo = importSvg({
  width: 326,
  height: 202,
  draw: () =>
    LEVELS_BY_EFFORT.map((level, step) => (
      <Rect
        key={level}
        x={17 + step * 81.5}
        y={180 - step * 52}
        width={48}
        height={16 + step * 52}
        rx={6}
        fill={INTENSITY_COLORS[level]}
      />
    )),
});

/** A picture of two rings: one on its way to the goal, and one on its second turn. */
export const ScoreInfoCircles = importSvg({
  width: 325,
  height: 263,
  draw: () => (
    <G {...LINE} strokeWidth={18}>
      <Circle cx={90} cy={92} r={66} stroke={disc} />
      <Path d="M90 26a66 66 0 1 1-66 66" stroke={main} />
      <Circle cx={236} cy={172} r={66} stroke={colors.brand400} />
      <Path d="M236 106a66 66 0 0 1 47 113" stroke={colors.brand600} />
    </G>
  ),
});

/** A picture of a week with days of rest. */
export const ScoreInfoSummary = importSvg({
  width: 331,
  height: 151,
  draw: () =>
    [70, 110, 24, 90, 40, 136, 60].map((height, day) => (
      <Rect
        key={day}
        x={18 + day * 44}
        y={144 - height}
        width={30}
        height={height}
        rx={6}
        fill={height > 60 ? main : light}
      />
    )),
});
