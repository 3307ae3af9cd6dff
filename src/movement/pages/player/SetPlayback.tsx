import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { metricsRecordFailure, metricsRecordSuccess } from '#movement/for-workouts';
import { isAndroid } from '#native';
import { isKnownToBeOffline } from '#platform/utilities';
import { RivuzeJWMediaPlayer, type PlaylistItem } from '#ui/media-player';

import { log } from '../../base/log';
import type { FullCorrectiveSet } from '../../base/records';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { reportExercises } from './reportExercises';

const SETUP = 'correctivePlayerSetup';
const PLAYBACK = 'correctivePlayerPlayback';

async function tellOfFailure(action: string, metric: string): Promise<void> {
  braskAnalyticsEventLogger.logCorrectiveSessionEnrichedAnalyticsEvent(
    'brask_corrective_player_action',
    { action },
  );
  // Without a network, a failure isn't the player's fault.
  if (!(await isKnownToBeOffline())) metricsRecordFailure(metric);
}

/** Finds the exercise of a film. An introduction belongs to the exercise that follows it. */
function findExercise({ playlist, exercises }: SetPlaybackProps, videoIndex: number): number {
  const films = new Set(exercises.exercises.map(({ captureVideo }) => captureVideo.id));
  return playlist.slice(0, videoIndex).filter(({ assetId }) => films.has(assetId)).length;
}

export interface SetPlaybackProps {
  /** The films in the order of the exercises. Each may come after its introductions. */
  playlist: readonly PlaylistItem[];
  exercises: FullCorrectiveSet;
  contentType: string;
  /** Reports the time in the present film, in seconds. */
  onTime?: (
    time: { position: number; duration: number } & Pick<PlaylistItem, 'mediaId' | 'assetId'>,
  ) => void;
  onVideoIndexChanged?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** Plays a set while the person does it. */
export function SetPlayback(props: SetPlaybackProps & { onDone: () => void }) {
  const { playlist, exercises, contentType, onTime, onVideoIndexChanged, onDone, style } = props;
  const [report] = useState(() => reportExercises(exercises.exercises));
  const [item, setItem] = useState<PlaylistItem>();
  useEffect(() => () => report.cancel(), [report]);

  return (
    <RivuzeJWMediaPlayer
      testID="brask-media-player"
      playlist={playlist}
      contentType={contentType}
      contentId={exercises.id}
      audioMode="ExclusivePlayback"
      enableCasting
      enableBiometricOverlays={false}
      allowScreenToTurnOff={false}
      style={style}
      onPlayerReady={() => metricsRecordSuccess(SETUP)}
      onSetupPlayerError={() => {
        log.error('Encountered error setting up player.');
        void tellOfFailure('setup_player_error', SETUP);
      }}
      onPlay={() => metricsRecordSuccess(PLAYBACK)}
      onPlayerError={() => {
        log.error('Encountered error during playback.');
        void tellOfFailure('player_error', PLAYBACK);
      }}
      onPlaylistItem={({ nativeEvent: { index } }) => {
        log.info(`video ${index}: ${playlist[index]?.title}`);
        setItem(playlist[index]);
        report.begin(findExercise(props, index));
        onVideoIndexChanged?.(index);
      }}
      onTime={({ nativeEvent: { position, duration } }) => {
        report.watchTo(position);
        if (item) onTime?.({ position, duration, mediaId: item.mediaId, assetId: item.assetId });
      }}
      onVisualQuality={({ nativeEvent: { height } }) => {
        if (isAndroid()) report.tellHeight(height);
      }}
      onPlaylistComplete={() => {
        report.end();
        onDone();
      }}
    />
  );
}
