import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture, importSvg, pictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const { light, main, dark, accent, disc, shadow } = pictureTones.band;

/** On the canvas of `createPicture`. Its four dots are the PIN. */
function Padlock() {
  return (
    <>
      <Path d="M94 76V56a26 26 0 0 1 52 0v20" fill="none" stroke={dark} strokeWidth={12} />
      <Rect x={70} y={72} width={100} height={78} rx={14} fill={main} />
      <Path d="M84 72h14v78H84a14 14 0 0 1-14-14V86a14 14 0 0 1 14-14Z" fill={light} />
      <Rect x={81} y={98} width={78} height={26} rx={13} fill={dark} />
      {[96, 112, 128, 144].map((cx) => (
        <Circle key={cx} cx={cx} cy={111} r={5} fill={accent} />
      ))}
    </>
  );
}

export const PinPicture = createPicture('band', () => <Padlock />, { shadow: 124 });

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
