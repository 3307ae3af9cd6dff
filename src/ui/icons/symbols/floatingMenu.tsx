import { Circle, G, Path } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { importSvg } from '../making/importSvg';

// The two states of the floating button. Each picture includes its disc.

export const icoVbmLiveActive = importSvg({
  width: 60,
  height: 60,
  draw: () => (
    <>
      <Circle cx={30} cy={30} r={30} fill={colors.coreWhite} />
      <Circle cx={30} cy={30} r={4} fill={colors.tropical400} />
      <G fill="none" stroke={colors.coreDark} strokeWidth={2.5} strokeLinecap="round">
        <Path d="M23.3 23.3a9.5 9.5 0 0 0 0 13.4M36.7 23.3a9.5 9.5 0 0 1 0 13.4" />
        <Path d="M18.7 18.7a16 16 0 0 0 0 22.6M41.3 18.7a16 16 0 0 1 0 22.6" />
      </G>
    </>
  ),
});

export const icoDomainsInactive = importSvg({
  width: 60,
  height: 60,
  draw: () => (
    <>
      <Circle cx={30} cy={30} r={30} fill={colors.coreWhite} />
      <Path
        d="M21 21l18 18M39 21 21 39"
        stroke={colors.coreDark}
        strokeWidth={2.5}
        strokeLinecap="round"
      />
    </>
  ),
});
