import { DateTime } from 'luxon';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useApisContext, useEventLoggers } from '#camera-workouts/base';
import { canSkipExercise, isPhoneMoved } from '#camera-workouts/rules';
import { aiwStateOf } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import {
  absoluteFillParent,
  SidePanel,
  TouchableOpacityButton,
  ZIndices,
} from '#camera-workouts/views';
import { useSystemBack } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { ONE_HOUR_MS, ONE_SECOND_MS, useInterval } from '#platform/utilities';
import { RivuzeLinkButton } from '#ui/second-generation';
import { formatTime } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MirroringInstructionsCard } from '../setup/cards/MirroringInstructionsCard';
import { WorkoutTime } from './WorkoutTime';

function MirroringGuide({ onClose }: { onClose: () => void }) {
  useSystemBack(onClose);
  return (
    <View style={[absoluteFillParent, styles.guide]}>
      <MirroringInstructionsCard inControlScreen onCallNext={onClose} onExit={onClose} />
    </View>
  );
}

/**
 * When the workout was paused. Undefined in the first hour, as people only need this after a long
 * break.
 */
function useTimeOfLeaving(): string | undefined {
  const [pausedAt] = useState(() => DateTime.now());
  const [isLongAgo, setIsLongAgo] = useState(false);
  const look = () => setIsLongAgo(-pausedAt.diffNow().toMillis() >= ONE_HOUR_MS);
  useInterval(look, ONE_SECOND_MS);
  return isLongAgo ? formatTime(pausedAt) : undefined;
}

/** Pauses the workout until the person continues or leaves. */
export function InterruptScreen() {
  const { onFinishedSubFlow, playback } = useApisContext();
  const { log, metrics, analytics } = useEventLoggers('ControlsScreen');
  const isOutOfFrame = useStoreSelector(
    (state) =>
      aiwStateOf(state).experienceState.interruptState.interruptType === 'PERSON_OUT_OF_FRAME',
  );
  const isMoved = useStoreSelector((state) => isPhoneMoved(aiwStateOf(state)));
  const canSkip = useStoreSelector((state) => canSkipExercise(aiwStateOf(state).experienceState));
  const isCcEnabled = useStoreSelector((state) => aiwStateOf(state).generalState.isCcEnabled);

  // The phone's position is checked first, as a phone that has fallen doesn't see anybody either.
  const advice = isMoved ? 'ALIGNMENT_REPOSITION' : isOutOfFrame && 'CONTROLS_OUT_OF_FRAME_BODY';

  const timeOfLeaving = useTimeOfLeaving();
  const [isGuideShown, setIsGuideShown] = useState(false);

  const countShown = useEffectEvent(() => metrics.client.recordCount('controlScreenShowed'));
  useEffect(() => countShown(), []);

  function report(metric: 'continuePressed' | 'nextPressed', action: string) {
    metrics.client.recordCount(metric);
    analytics.logInteraction('InterruptScreen', 'InterruptScreen', 'InterruptScreen', action);
  }

  // Leaves the workout. What was done up to the last repetition is saved.
  function exit() {
    log.info('User pressed EXIT WORKOUT, exiting workout');
    onFinishedSubFlow('PAUSE', 'EXIT');
  }

  if (isGuideShown) return <MirroringGuide onClose={() => setIsGuideShown(false)} />;
  return (
    <SidePanel
      animate
      title={aiwLocalization(isOutOfFrame ? 'CONTROLS_OUT_OF_FRAME' : 'CONTROLS_PAUSED')}
      layerStyle={styles.layer}
      buttons={
        <>
          {timeOfLeaving && (
            <TouchableOpacityButton
              title={aiwLocalization('CONTROLS_END_THERE', { time: timeOfLeaving })}
              onPress={exit}
            />
          )}
          <TouchableOpacityButton
            kind={timeOfLeaving ? 'secondary' : 'primary'}
            title={aiwLocalization('CONTINUE')}
            onPress={() => {
              log.info('User pressed CONTINUE, unpausing workout');
              report('continuePressed', 'CONTINUE');
              onFinishedSubFlow('PAUSE');
            }}
          />
          <TouchableOpacityButton
            kind="secondary"
            title={aiwLocalization('CONTROLS_NEXT')}
            isVisible={canSkip && !timeOfLeaving}
            onPress={() => {
              log.info('User pressed NEXT, skipping exercise');
              report('nextPressed', 'NEXT');
              playback.skipExercise();
            }}
          />
          {!timeOfLeaving && (
            <View style={styles.links}>
              <RivuzeLinkButton
                isStacked
                text={aiwLocalization('CONTROLS_MIRRORING')}
                onPress={() => setIsGuideShown(true)}
              />
              <RivuzeLinkButton isStacked text={aiwLocalization('EXIT_WORKOUT')} onPress={exit} />
            </View>
          )}
        </>
      }
    >
      {timeOfLeaving && (
        <RivuzeText>{aiwLocalization('CONTROLS_ABANDONED', { time: timeOfLeaving })}</RivuzeText>
      )}
      {advice && !timeOfLeaving && <RivuzeText>{aiwLocalization(advice)}</RivuzeText>}
      {!timeOfLeaving && <WorkoutTime />}
      {isCcEnabled && (
        <RivuzeText style={styles.hint}>{aiwLocalization('CONTROLS_CAPTIONS')}</RivuzeText>
      )}
    </SidePanel>
  );
}

const styles = StyleSheet.create({
  layer: { zIndex: ZIndices.Interruption },
  guide: { zIndex: ZIndices.Interruption },
  // The buttons are side by side, so that the time fits on a small phone.
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: rivuzeSpacing.base,
  },
  hint: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
});
