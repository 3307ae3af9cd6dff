import { StyleSheet, View } from 'react-native';

import { aiwStateOf } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import {
  absoluteFillParent,
  CloseButton,
  FullPageSpinner,
  useInsetPadding,
} from '#camera-workouts/views';
import { useIsAttended } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { VideoPlayer } from '../../players/VideoPlayer';
import type { InstructionCardProps } from './InstructionCardProps';

/** The film for newcomers. One that can't be played is passed over. */
export function FtueVideoCard({ onNext, onExit }: InstructionCardProps) {
  const padding = useInsetPadding();
  const isActive = useIsAttended();
  const assets = useStoreSelector((state) => aiwStateOf(state).assets);
  const film = useStoreSelector(
    (state) => aiwStateOf(state).experienceState.workoutProperties.ftueVideo,
  );
  const source = film && assets.videos.get(film.videoMediaId);

  return (
    <View style={styles.page}>
      {film && source ? (
        <VideoPlayer
          source={source}
          frameSource={assets.images.get(film.videoFirstFrameMediaId)}
          captionsSource={assets.captions.get(film.videoM3UMediaId ?? '')}
          paused={!isActive}
          resizeMode="contain"
          playerName="FtueVideo"
          videoDescriptiveName={film.descriptiveName}
          onVideoEnd={onNext}
          onVideoError={onNext}
          style={absoluteFillParent}
        />
      ) : (
        <FullPageSpinner />
      )}
      <View style={[styles.controls, padding]}>
        <RivuzeText role="heading" autoAccessibilityFocus style={[styles.ground, styles.title]}>
          {aiwLocalization('FTUE_VIDEO_TITLE')}
        </RivuzeText>
        <RivuzeSecondaryButton
          title={aiwLocalization('FTUE_VIDEO_SKIP')}
          containerStyle={styles.skip}
          onPress={onNext}
        />
      </View>
      <CloseButton
        tintColor={rivuzeColorsV2.coreWhite}
        containerStyle={styles.ground}
        onPress={onExit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.coreDark },
  controls: {
    flex: 1,
    justifyContent: 'space-between',
    margin: rivuzeSpacing.medium,
    pointerEvents: 'box-none',
  },
  // The film may be as light as what lies on it.
  ground: { borderRadius: cornerRadius, backgroundColor: rivuzeColorsV2.coreDark },
  title: {
    ...rivuzeFontsV2.h4,
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingVertical: rivuzeSpacing.tiny,
    paddingHorizontal: rivuzeSpacing.small,
    color: rivuzeColorsV2.coreWhite,
  },
  skip: { alignSelf: 'flex-end' },
});
