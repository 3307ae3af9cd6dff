/*
 * Draws the pictures for enrollment: a speaking face, a microphone and a partly filled battery.
 * They come from createPicture, which passes in the band tones; the voice bars and the battery's
 * charge use brand colors directly instead. Shading works by painting a second shape over part of
 * the first, so the order of the shapes has to stay.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createPicture } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/** The heights of the bars that stand for a voice. */
const VOICE = [16, 34, 54, 28, 44, 20];

/**
 * The bars are centered on y = 86. With left 134, the third bar (height 54) gets x = 156 and y =
 * 59, and the last one ends at 195. Heights double as React keys, so they must be distinct.
 */
function drawVoice(left: number, color: string) {
  return VOICE.map((height, place) => (
    <Rect
      key={height}
      x={left + place * 11}
      y={86 - height / 2}
      width={6}
      height={height}
      rx={3}
      fill={color}
    />
  ));
}

/** A face that speaks. */
export const VbmVoiceProfile = createPicture('band', ({ main, dark }) => (
  <>
    <Path
      d="M62 150v-22q-20-10-20-36 0-38 38-38 32 0 34 32l8 15q1 4-6 4v12q0 9-10 9h-8v24z"
      fill={main}
    />
    <Path d="M62 150v-22q-20-10-20-36 0-30 24-37-12 14-10 38 2 22 18 34v23z" fill={dark} />
    {drawVoice(134, colors.brand600)}
  </>
));

/**
 * Everything is centered on x = 120. The light path covers exactly the left half of the capsule,
 * so its radius of 22 and its height have to change together with the rectangle's.
 */
export const VbmMicrophoneSetup = createPicture(
  'band',
  ({ light, main, dark, accent }) => (
    <>
      <Rect x={98} y={28} width={44} height={76} rx={22} fill={main} />
      <Path d="M120 28a22 22 0 0 0-22 22v32a22 22 0 0 0 22 22z" fill={light} />
      <G stroke={accent} strokeWidth={4} strokeLinecap="round">
        <Path d="M108 52h24M108 64h24M108 76h24" />
      </G>
      <Path
        d="M84 76v8a36 36 0 0 0 72 0v-8"
        fill="none"
        stroke={dark}
        strokeWidth={7}
        strokeLinecap="round"
      />
      <Rect x={116} y={118} width={8} height={28} fill={dark} />
      <Rect x={92} y={143} width={56} height={8} rx={4} fill={dark} />
    </>
  ),
  { shadow: 80 },
);

/** A battery that listening has partly used. */
export const VbmBatteryLife = createPicture(
  'band',
  ({ main, dark, accent }) => (
    <>
      <Rect x={104} y={26} width={32} height={14} rx={4} fill={dark} />
      <Rect x={86} y={36} width={68} height={114} rx={12} fill={main} />
      <Path d="M98 36h-1a11 11 0 0 0-11 12v90a12 12 0 0 0 12 12z" fill={dark} />
      <Rect x={104} y={98} width={40} height={40} rx={5} fill={colors.brand500} />
      <Circle cx={124} cy={70} r={4} fill={accent} />
    </>
  ),
  { shadow: 92 },
);
