import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { alarmLocalization } from '#bedside/strings';
import { useVideo } from '#platform/media-metadata';
import { buildSettings } from '#platform/utilities';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { PlayCover, RivuzeVideoPlayer, type RivuzeVideoPlayerHandle } from '#ui/media-player';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = alarmLocalization;

const VIDEO_CONTENT_TEST_IDS = {
  loadingContainer: 'videoModalLoadingContainer',
  mediaPlayer: 'videoModalMediaPlayer',
} as const;

interface VideoContentProps {
  title: string;
  /** Called with whether the video was paused before. */
  onPlayToggled: (wasPaused: boolean) => void;
  onPlaybackEnd: () => void;
  isVideoPaused: boolean;
  /**
   * Whether the person has started the video. It's false again after its end, because it then
   * starts anew.
   */
  isPlayedByCustomer: boolean;
}

/** A video that a touch starts and pauses. */
export function VideoContent(props: VideoContentProps) {
  const { title, onPlayToggled, onPlaybackEnd, isVideoPaused, isPlayedByCustomer } = props;
  // This video is also one of the device's tips.
  const {
    value: video,
    error,
    reload,
  } = useVideo(buildSettings.get('mediaMetadataAssetBedsideSayra'));
  const [clip, setClip] = useState<'loading' | 'ready' | 'failed'>('loading');
  const player = useRef<RivuzeVideoPlayerHandle>(null);

  useEffect(() => {
    if (isPlayedByCustomer) player.current?.seek(0);
  }, [isPlayedByCustomer]);

  if (error) {
    return (
      <View style={[styles.screen, styles.failure]}>
        <RivuzeText role="alert" style={styles.note}>
          {getString('alarm_form_video_error')}
        </RivuzeText>
        <RivuzeLinkButton text={commonStrings.getString('try_again')} onPress={reload} />
      </View>
    );
  }

  return (
    <RivuzeSkeletonLoading
      loading={clip === 'loading'}
      testID={VIDEO_CONTENT_TEST_IDS.loadingContainer}
    >
      <View style={styles.screen}>
        <RivuzeVideoPlayer
          ref={player}
          metricName="AlarmFormHowToVideo"
          source={{ uri: video?.location ?? '' }}
          poster={video?.metadata?.imageLink}
          paused={isVideoPaused}
          onLoad={() => setClip('ready')}
          onError={() => setClip('failed')}
          onEnd={onPlaybackEnd}
          testID={VIDEO_CONTENT_TEST_IDS.mediaPlayer}
        />
        {/* A clip that has failed has its own button. */}
        {clip === 'ready' && (
          <PlayCover
            title={title}
            isPaused={isVideoPaused}
            onPress={() => onPlayToggled(isVideoPaused)}
          />
        )}
      </View>
    </RivuzeSkeletonLoading>
  );
}

const styles = StyleSheet.create({
  screen: { aspectRatio: 16 / 9, borderRadius: cornerRadius, overflow: 'hidden' },
  failure: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
    backgroundColor: rivuzeColorsV2.core100,
  },
  note: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
});
