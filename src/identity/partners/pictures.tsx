import { G, Path, Rect } from 'react-native-svg';

import { createPicture } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/** A picture of two links of a chain. */
export const LinkPicture = createPicture('band', ({ light, main, accent }) => (
  <G transform="rotate(-35 120 86)" fill="none" strokeWidth={13} strokeLinecap="round">
    <Path d="M106 62H84a24 24 0 0 0 0 48h22" stroke={light} />
    <Path d="M134 62h22a24 24 0 0 1 0 48h-22" stroke={main} />
    <Path d="M94 86h52" stroke={accent} />
  </G>
));

/** A picture of a phone with a heart and a switch. */
export const HealthkitPermissionsInstructions = createPicture(
  'band',
  ({ main, accent }) => (
    <>
      <Rect x={84} y={28} width={72} height={122} rx={14} fill={main} />
      <Rect x={90} y={34} width={60} height={110} rx={9} fill={colors.coreWhite} />
      <Path d="M120 92l-17-17a11 11 0 0 1 17-14 11 11 0 0 1 17 14z" fill={colors.tropical400} />
      <Rect x={102} y={106} width={36} height={20} rx={10} fill={accent} />
      <Rect x={120} y={108} width={16} height={16} rx={8} fill={main} />
    </>
  ),
  { shadow: 88 },
);
