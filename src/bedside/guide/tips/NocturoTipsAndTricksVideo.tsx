/*
 * Draws one entry of the list: a title and a box that shows one of three things. Without metadata
 * it is a note, with metadata a cover to press, and once opened the player. The component keeps no
 * state: the cover calls `onOpen`, and the list answers with a new `isOpen`.
 */
import { StyleSheet, View } from 'react-native';

import { bedsideLocalization } from '#bedside/strings';
import { NativePicture } from '#native/picture';
import type { VideoMetadata } from '#platform/media-metadata';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { PlayCover } from '#ui/media-player';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { NocturoTipsAndTricksVideoContent } from './NocturoTipsAndTricksVideoContent';
import type { TipVideo } from './tipVideos';

const { getString } = bedsideLocalization;

interface NocturoTipsAndTricksVideoProps {
  videoContent: TipVideo;
  /**
   * Tells a video that is still being looked up from one that is missing, since `video` is
   * undefined in both cases.
   */
  isLoading: boolean;
  /** The video's data. Undefined if the service doesn't know it. */
  video?: VideoMetadata;
  isOpen: boolean;
  onOpen: () => void;
}

/** A video's title, with a still picture below it, which the player replaces. */
export function NocturoTipsAndTricksVideo(props: NocturoTipsAndTricksVideoProps) {
  const { videoContent, isLoading, video, isOpen, onOpen } = props;
  // `assetId` is a getter, so this reads the build setting in every render, even while the video
  // is closed.
  const { title, assetId } = videoContent;
  // Metadata without an image still gives a video that can be opened; the cover then has no still
  // picture behind it.
  const picture = video?.metadata?.imageLink;

  return (
    <View role="listitem" style={styles.item}>
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeSkeletonLoading loading={isLoading}>
        <View style={styles.video}>
          {!video && (
            <RivuzeText style={styles.note}>
              {getString('tips_and_tricks_video_missing')}
            </RivuzeText>
          )}
          {video && !isOpen && (
            <>
              {picture !== undefined && (
                <NativePicture uri={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />
              )}
              <PlayCover title={title} onPress={onOpen} />
            </>
          )}
          {video && isOpen && (
            <NocturoTipsAndTricksVideoContent
              assetId={assetId}
              title={title}
              mediaId={video.metadata?.mediaId}
              videoUrl={video.location}
            />
          )}
        </View>
      </RivuzeSkeletonLoading>
    </View>
  );
}

/**
 * The aspect ratio gives the box its height, because a picture or player that is positioned
 * absolutely adds none. `overflow` cuts them off at the rounded corners.
 */
const styles = StyleSheet.create({
  item: { padding: rivuzeSpacing.medium, gap: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  video: {
    aspectRatio: 16 / 9,
    justifyContent: 'center',
    borderRadius: cornerRadius,
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.core200,
  },
  note: {
    ...rivuzeFontsV2.small,
    paddingHorizontal: rivuzeSpacing.base,
    color: rivuzeColorsV2.core800,
    textAlign: 'center',
  },
});
