import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

import { NativePicture } from '#native/picture';
import { defaultHeaderHeight } from '#ui/headers';
import { usePageInsets } from '#ui/pages';
import { rivuzeColorsV2 } from '#ui/tokens';

import { PICTURE_HEIGHT } from '../pictureMeasures';
import { useProgramContent } from '../useProgramContent';
import { outOfAppWorkoutsBanner as OutOfAppWorkoutsBanner } from './outOfAppWorkoutsBanner';

const FILLING = { width: '100%', height: '100%' } as const;

interface ScrimProps {
  /** How dark the picture is from the top to the end of the header, and at the bottom. */
  opacities: readonly [top: number, bottom: number];
  /** The header's share of the picture's height. */
  header?: number;
}

function Scrim({ opacities: [top, bottom], header = 0 }: ScrimProps) {
  // In a browser, all drawings share their ids, so each needs its own.
  const id = `scrim-${useId().replace(/\W/g, '')}`;

  return (
    <Svg {...FILLING} style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} x1="0%" y1="0%" x2="0%" y2="100%">
          <Stop offset={header} stopColor={rivuzeColorsV2.coreDark} stopOpacity={top} />
          <Stop offset={1} stopColor={rivuzeColorsV2.coreDark} stopOpacity={bottom} />
        </LinearGradient>
      </Defs>
      <Rect {...FILLING} fill={`url(#${id})`} />
    </Svg>
  );
}

interface PostWorkoutSummaryBackgroundImageProps {
  /** The id of the program's workout that the person followed. */
  contentId: string | null | undefined;
}

/**
 * The picture behind the header. It's from the program's workout that the person followed, or else
 * the built-in one.
 */
export function PostWorkoutSummaryBackgroundImage({
  contentId,
}: PostWorkoutSummaryBackgroundImageProps) {
  const { top } = usePageInsets();
  const headerHeight = top + defaultHeaderHeight;
  const height = top + PICTURE_HEIGHT;
  const address = useProgramContent(contentId)?.contentImage;

  return (
    <View aria-hidden style={styles.frame}>
      <View style={{ height }}>
        {!contentId && <OutOfAppWorkoutsBanner {...FILLING} preserveAspectRatio="xMidYMid slice" />}
        {!!address && (
          <>
            <NativePicture uri={address} style={StyleSheet.absoluteFill} />
            {/*
             * The picture may be very bright. With this scrim, white text still has a contrast of
             * 4.5 to 1.
             */}
            <Scrim opacities={[0.7, 0.2]} header={headerHeight / height} />
          </>
        )}
        <Scrim opacities={[0, 0.6]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    // The text on the picture is white, so it needs a dark ground even if no picture loads.
    backgroundColor: rivuzeColorsV2.coreDark,
  },
});
