import { Circle, Path } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 } from '#ui/tokens';

function drawRing(ring: string, progress: string) {
  return importSvg({
    width: 95,
    height: 99,
    viewBox: '11 11 42 42',
    draw: () => (
      <>
        <Circle cx={32} cy={32} r={16} fill="none" stroke={ring} strokeWidth={8} />
        <Path
          d="M32 16a16 16 0 0 1 16 16"
          fill="none"
          stroke={progress}
          strokeWidth={8.5}
          strokeLinecap="round"
        />
      </>
    ),
  });
}

export const OrvelLogo = drawRing(pictureTones.band.main, rivuzeColorsV2.brand500);
export const OrvelLogoOnGreen = drawRing(rivuzeColorsV2.coreWhite, pictureTones.band.main);
