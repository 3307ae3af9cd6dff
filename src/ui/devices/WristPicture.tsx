/*
 * Draws a band on a left or right wrist, with or without a screen depending on the model. One arm
 * drawing serves both sides: the right one is its mirror image, with the same band on top. The
 * four pictures are created when the module loads, and the component just selects one and passes
 * the size props on.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import type { OrvelDeviceName } from '#connectivity/accessory';
import { createPicture, type PictureProps, type PictureTones } from '#ui/icons';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

/**
 * Maps x to 240 - x, so the thumb's tip moves from 160 to 80 while the center line at 120 stays
 * put.
 */
const MIRRORED = 'translate(240 0) scale(-1 1)';

/**
 * A left arm as people see their own: from the back of the hand, with the thumb pointing inwards.
 */
function LeftArm() {
  return (
    <G fill={colors.brand300} stroke={colors.brand300} strokeLinecap="round">
      <Path d="M100 66L94 38M113 62l-2-38M126 62l2-42M139 66l6-36" strokeWidth={12} />
      <Path d="M136 96l24-26" strokeWidth={14} />
      <Path
        d="M94 66q26-14 51 0v24q0 12-7 20l3 47a74 74 0 0 1-42 0l3-47q-8-10-8-24z"
        stroke="none"
      />
    </G>
  );
}

/**
 * Spans x from 96 to 144, centered on 120, so it fits the arm and its mirror image alike.
 */
function WornBand({ tones, hasScreen }: { tones: PictureTones; hasScreen: boolean }) {
  return (
    <>
      <Rect x={96} y={120} width={48} height={22} rx={5} fill={tones.main} />
      <Path d="M101 120h7v22h-7a5 5 0 0 1-5-5v-12a5 5 0 0 1 5-5z" fill={tones.light} />
      {hasScreen ? (
        <>
          <Rect x={105} y={116} width={30} height={30} rx={8} fill={colors.toneDomain} />
          <Rect x={108} y={119} width={24} height={24} rx={6} fill={tones.dark} />
          <Circle cx={120} cy={131} r={6.5} fill="none" stroke={tones.accent} strokeWidth={2.5} />
        </>
      ) : (
        <>
          <Rect x={110} y={125} width={22} height={12} rx={6} fill={colors.toneDomain} />
          <Circle cx={126} cy={131} r={2} fill={colors.brand200} />
        </>
      )}
    </>
  );
}

/**
 * Only the arm is inside the transformed group. The band keeps its orientation on both wrists, so
 * its highlight stays on the left.
 */
function drawBothWrists(hasScreen: boolean) {
  const draw = (transform?: string) =>
    createPicture(
      'band',
      (tones) => (
        <>
          <G transform={transform}>
            <LeftArm />
          </G>
          <WornBand tones={tones} hasScreen={hasScreen} />
        </>
      ),
      { square: true },
    );
  return { Left: draw(), Right: draw(MIRRORED) };
}

/**
 * Created outside the component, because a new component type on each render would make React
 * remount the picture.
 */
const WITH_SCREEN = drawBothWrists(true);
const WITHOUT_SCREEN = drawBothWrists(false);

interface WristPictureProps extends PictureProps {
  wrist: 'Left' | 'Right';
  model: OrvelDeviceName;
}

export function WristPicture({ wrist, model, ...size }: WristPictureProps) {
  // Only "qzv" gets the screen. Any other model falls back to the band without one.
  const Picture = (model === 'qzv' ? WITH_SCREEN : WITHOUT_SCREEN)[wrist];
  return <Picture {...size} />;
}
