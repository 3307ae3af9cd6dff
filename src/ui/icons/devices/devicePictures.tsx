import { Circle, Path, Rect } from 'react-native-svg';

import { rivuzeColorsV2 as colors } from '#ui/tokens';

import { createPicture } from '../making/createPicture';
import type { PictureTones } from '../making/pictureTones';
import { drawBand } from './drawBand';
import { drawBedsideDevice } from './drawBedsideDevice';

const BAND_SHADOW = 108;

function drawBandWithoutScreen(tones: PictureTones) {
  return drawBand(
    tones,
    <>
      <Rect x={-23} y={31} width={46} height={28} rx={14} fill={colors.toneDomain} />
      <Circle cx={11} cy={45} r={3.6} fill={colors.brand200} />
    </>,
  );
}

function drawBandWithScreen(tones: PictureTones) {
  return drawBand(
    tones,
    <>
      <Rect
        x={-24.5}
        y={16}
        width={49}
        height={58}
        rx={12}
        fill={tones.dark}
        stroke={colors.toneDomain}
        strokeWidth={5}
      />
      <Circle cy={45} r={14.5} fill="none" stroke={tones.light} strokeWidth={4.5} />
      <Path
        d="M0 30.5a14.5 14.5 0 1 1-14 10.75"
        fill="none"
        stroke={tones.accent}
        strokeWidth={4.5}
        strokeLinecap="round"
      />
    </>,
  );
}

function drawBedsideDeviceAtNight(tones: PictureTones) {
  return (
    <>
      <Circle cx={120} cy={98} r={52} fill={tones.main} />
      {drawBedsideDevice(tones)}
      <Rect x={34} y={142} width={172} height={10} rx={5} fill={tones.light} />
    </>
  );
}

// Pictures of the devices for pages:
export const OobeDeviceSelectOrvelBand = createPicture('band', drawBandWithoutScreen, {
  shadow: BAND_SHADOW,
});
export const OobeDeviceSelectOrvelVistel = createPicture('band', drawBandWithScreen, {
  shadow: BAND_SHADOW,
});
export const BedsideDevicePicture = createPicture('night', drawBedsideDeviceAtNight);

// Pictures of the devices for cards:
export const RosselSettings = createPicture('band', drawBandWithoutScreen, {
  shadow: BAND_SHADOW,
  square: true,
});
export const QzvSettings = createPicture('band', drawBandWithScreen, {
  shadow: BAND_SHADOW,
  square: true,
});
export const BedsideDeviceSettings = createPicture('night', drawBedsideDeviceAtNight, {
  square: true,
});
