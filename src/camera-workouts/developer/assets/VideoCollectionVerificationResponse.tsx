/*
 * Resolves the media of the given clips, collects the ids of those without an address, and shows
 * the outcome in a bottom sheet. `verifyAssets` produces the result, and the sheet takes the same
 * fields as props, so a caller can spread one into the other. Whether the sheet is visible is left
 * to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { MediaResolver } from '#camera-workouts/content';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { TestAsset } from './testAssets';

export interface Verification {
  isPassed: boolean;
  /** The ids of videos that can't be found. */
  videoBadAssets: readonly string[];
  /**
   * The ids of first frames that can't be found.
   */
  imageBadAssets: readonly string[];
}

/**
 * Checks video and first frame separately, so a clip that lacks both adds one id to each list. An
 * empty input gives two empty lists and passes.
 */
export async function verifyAssets(assets: readonly TestAsset[]): Promise<Verification> {
  const resolved = await MediaResolver.debugResolveAssets(assets);
  const videoBadAssets = resolved
    .filter(({ videoUri }) => !videoUri)
    .map(({ videoMediaId }) => videoMediaId);
  const imageBadAssets = resolved
    .filter(({ ffUri }) => !ffUri)
    .map(({ videoFirstFrameMediaId }) => videoFirstFrameMediaId);
  // One missing video or image is enough to fail the whole verification.
  const isPassed = videoBadAssets.length === 0 && imageBadAssets.length === 0;
  return { isPassed, videoBadAssets, imageBadAssets };
}

/**
 * Lists the bad ids below their count, or renders nothing when there are none, so a passed
 * verification shows just its heading and the button.
 */
function TextComponent({ title, mediaIds }: { title: string; mediaIds: readonly string[] }) {
  if (mediaIds.length === 0) return null;
  return (
    <View>
      <RivuzeText>
        <RivuzeText style={styles.bold}>{title}</RivuzeText>
        {`: ${mediaIds.length}`}
      </RivuzeText>
      {mediaIds.map((mediaId, index) => (
        <RivuzeText key={index}>{` ${mediaId.replace(/^.*\./, '')}`}</RivuzeText>
      ))}
    </View>
  );
}

interface ResponseProps extends Verification {
  visible: boolean;
  onClose: () => void;
}

/**
 * Touching outside the content and pressing the button both end in the same `onClose`.
 */
export const VideoCollectionVerificationResponse = (props: ResponseProps) => (
  <RivuzeBottomSheet
    visible={props.visible}
    accessibilityLabel="Verification"
    onCloseTouch={props.onClose}
  >
    <View style={styles.content}>
      <RivuzeText role="heading" style={styles.title}>
        {props.isPassed ? 'VERIFICATION PASSED SUCCESSFULLY!!!' : 'VERIFICATION FAILED!!!'}
      </RivuzeText>
      <TextComponent title="Amount Of Bad Videos" mediaIds={props.videoBadAssets} />
      <TextComponent title="Amount Of Bad Images" mediaIds={props.imageBadAssets} />
      <RivuzeSecondaryButton title="Close" testID="Close" onPress={props.onClose} />
    </View>
  </RivuzeBottomSheet>
);

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base },
  title: rivuzeFontsV2.h4,
  bold: { fontFamily: fontsV2.orlen.bold },
});
