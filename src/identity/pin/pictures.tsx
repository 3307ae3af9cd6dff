/*
 * Draws a picture of 375 by 244 units from a background, a circle, three waves and a padlock.
 * Later shapes cover earlier ones, so the order matters: each wave is filled down to the bottom
 * edge, and the padlock comes last.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { Padlock } from '#identity/privacy-common';
import { importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const { disc, shadow } = pictureTones.band;

export const UpgradeProfileSecurity = importSvg({
  width: 375,
  height: 244,
  draw: () => (
    <>
      <Rect width={375} height={244} fill={disc} />
      <Circle cx={296} cy={84} r={34} fill={colors.desert200} />
      <Path d="M0 150C56 106 120 108 180 146C236 116 312 110 375 152V244H0Z" fill={shadow} />
      <Path
        d="M0 186C70 150 150 160 214 184C270 160 330 160 375 176V244H0Z"
        fill={colors.brand350}
      />
      <Path d="M0 220C110 190 260 192 375 224V244H0Z" fill={colors.toneDomain} />
      <G transform="translate(31.5 17) scale(1.3)">
        <Padlock />
      </G>
    </>
  ),
});
