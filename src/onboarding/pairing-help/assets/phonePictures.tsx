import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPhonePicture } from '#onboarding/frame';
import type { PictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

function drawRune(color: string, scale = 1) {
  return (
    <Path
      d="M-8-7 8 7l-8 7v-28l8 7L-8 7"
      transform={`scale(${scale})`}
      fill="none"
      stroke={color}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  );
}

function drawBluetoothBadge() {
  return (
    <>
      <Circle r={23} fill={colors.toneDomain} />
      {drawRune(colors.coreWhite)}
    </>
  );
}

function drawSwitch({ accent, main }: PictureTones) {
  return (
    <>
      <Rect x={-16} y={26} width={32} height={18} rx={9} fill={accent} />
      <Circle cx={7} cy={35} r={6} fill={main} />
    </>
  );
}

export const BluetoothPicture = createPhonePicture((tones) => (
  <>
    <G transform="translate(0 -12)">{drawBluetoothBadge()}</G>
    {drawSwitch(tones)}
  </>
));

export const LocationPicture = createPhonePicture((tones) => (
  <>
    <Path d="M0 13C-10 3-19-6-19-17a19 19 0 0 1 38 0C19-6 10 3 0 13z" fill={colors.toneDomain} />
    <Circle cy={-17} r={7} fill={colors.coreWhite} />
    {drawSwitch(tones)}
  </>
));

export const PermissionPicture = createPhonePicture(({ accent, disc }) => (
  <>
    <G transform="translate(0 -16)">{drawBluetoothBadge()}</G>
    <Rect x={-22} y={18} width={44} height={12} rx={6} fill={accent} />
    <Rect x={-22} y={35} width={44} height={12} rx={6} fill={disc} />
  </>
));

/** The phone's list of paired devices, with one highlighted. */
export const PairingHelpSettings = createPhonePicture(({ accent, disc, main }) => (
  <>
    <G transform="translate(0 -31)">{drawRune(colors.toneDomain, 0.8)}</G>
    <Rect x={-26} y={-11} width={52} height={20} rx={6} fill={accent} />
    <Circle cx={-16} cy={-1} r={5} fill={main} />
    <Rect x={-7} y={-3} width={26} height={4} rx={2} fill={main} />
    <Rect x={-26} y={14} width={52} height={15} rx={6} fill={disc} />
    <Rect x={-26} y={34} width={52} height={15} rx={6} fill={disc} />
  </>
));
