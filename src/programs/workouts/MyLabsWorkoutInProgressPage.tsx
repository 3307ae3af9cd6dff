import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ON_FOOT } from '#activity/data';
import { usePageEvent, usePageHandle, usePageParams, useSystemBack } from '#core/navigation';
import { getString } from '#programs/base';
import { MediaWidget } from '#programs/page-parts';
import { DetailsMarkdown } from '#ui/markdown';
import { RecordLiveWorkoutHeartbeat } from '#ui/media-player';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { createWorkoutRun, type CompletionSource } from './in-progress/createWorkoutRun';
import { LeaveWorkoutDialog } from './in-progress/LeaveWorkoutDialog';
import { getWorkoutString } from './strings';

/** Plays a workout's films while a live workout runs. People who leave are asked first. */
export default function MyLabsWorkoutInProgressPage() {
  const params = usePageParams<'MyLabsWorkoutInProgressPage'>();
  const { contentId, activityType, textContent, warmUp, mediaPlaylists, coolDown } = params;
  const { goBack } = usePageHandle();
  const [run] = useState(() => createWorkoutRun(params));
  const [liveWorkoutId, setLiveWorkoutId] = useState<string | null>(null);
  const [isDone, setIsDone] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  const isOnFoot = ON_FOOT.some((type) => type === activityType);

  const play = () => setLiveWorkoutId(run.play());
  function pause() {
    run.pause();
    // The pause counts as the end if the application is killed now.
    setLiveWorkoutId(null);
  }
  function end(source: CompletionSource) {
    run.end(source);
    goBack();
  }

  useSystemBack(() => setIsLeaving(true));
  usePageEvent('didFocus', () => {
    if (!run.hasFilms) play();
  });
  // A link or a sign-out may close the page.
  useEffect(() => () => run.end('MediaPlayerChanged'), [run]);

  return (
    <RivuzeNavigationScrollingChildPage
      testID="workout-in-progress-modal-component"
      title={getWorkoutString('page_title')}
      onBackButtonPressOverride={() => setIsLeaving(true)}
      shouldRenderSyncSpinner={false}
    >
      <RecordLiveWorkoutHeartbeat sessionID={liveWorkoutId} />
      <MediaWidget
        mediaAssetPlaylists={[warmUp, ...mediaPlaylists, coolDown].filter(
          (playlist) => playlist !== undefined,
        )}
        requestPlayerAutoStart
        playInBackground={isOnFoot}
        requestPauseHook={isLeaving}
        timerName="LabWorkoutInProgressModal"
        contentType="WORKOUT"
        contentId={contentId}
        onPlay={play}
        onPause={pause}
        // People who walk go on without the film.
        onError={isOnFoot ? undefined : pause}
        onTime={(playback) => {
          run.note(playback);
          setIsDone(run.isDone());
        }}
        onComplete={() => {
          if (run.isDone()) end('WorkoutCompleted');
          else pause();
        }}
      />
      <View style={styles.text}>
        {(isDone || !run.hasFilms) && (
          <RivuzeDefaultButton
            style="primary"
            size="large"
            title={getString('ridez_done')}
            onPress={() => end('CompleteWorkoutButtonClicked')}
          />
        )}
        {!!textContent && <DetailsMarkdown>{textContent}</DetailsMarkdown>}
      </View>
      <LeaveWorkoutDialog
        isVisible={isLeaving}
        contentId={contentId}
        onDismiss={() => setIsLeaving(false)}
        onLeaveWorkout={() => end('LeaveWorkoutButtonClicked')}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  text: {
    gap: rivuzeSpacing.medium,
    marginTop: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
    borderTopWidth: 1,
    borderTopColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});
