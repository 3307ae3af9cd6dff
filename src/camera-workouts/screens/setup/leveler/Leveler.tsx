import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useApisContext, useEventLoggers } from '#camera-workouts/base';
import { aiwStateOf } from '#camera-workouts/slice';
import { aiwLocalization } from '#camera-workouts/strings';
import { playChimeSound } from '#camera-workouts/trainer';
import { absoluteFillParent, CloseButton, useInsetPadding } from '#camera-workouts/views';
import { DomainStats } from '#camera-workouts/vocabulary';
import { useIsAttended } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { debounceIfSet } from '#platform/utilities';
import { HelpButton, ScrimDark, usePhoneStand } from '#ui/phone-level';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { adviseOn, InformationalText, type LevelAdvice } from './InformationalText';
import { LevelerHelpSheet } from './LevelerHelpSheet';
import { LevelIndicator } from './LevelIndicator';
import { PauseIcon } from './PauseIcon';
import { playLevelYourPhoneSound } from './playLevelYourPhoneSound';
import { LEVELER_TIMES, useLevelerTimer } from './useLevelerTimer';

const STAGE = 'LEVELER';
const CANCEL_INTERVAL_MS = 500;

type LevelerEvent = 'NOT_LEVELED' | 'VERIFYING_LEVEL' | 'CORRECTLY_LEVELED';

/** Covers the camera's picture until the phone has the right angle, and then ends the stage. */
export function Leveler() {
  DomainStats.renderStats.count('Leveler');
  const padding = useInsetPadding();
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  const apis = useApisContext();
  const { audioControl, timeouts, onFinishedSubFlow, onFatalError } = apis;
  const { log, metrics, analytics } = useEventLoggers();
  const isActive = useIsAttended();
  const [wasActive, setWasActive] = useState(isActive);
  const isOnline = useStoreSelector(
    (state) => aiwStateOf(state).eventsState.network.isInternetReachable,
  );
  const isRepositioning = useStoreSelector(
    (state) => aiwStateOf(state).experienceState.isLevelerPassed,
  );

  const [advice, setAdvice] = useState<LevelAdvice>();
  const [isDeviceAligned, setIsDeviceAligned] = useState(false);
  const [showAlignmentHelp, setShowAlignmentHelp] = useState(false);
  /**
   * Whether help opens by itself. After the phone was in the right position once, the person
   * doesn't need it.
   */
  const [help, setHelp] = useState({ isExpected: true, round: 0 });
  const [isIdleTimed, setIsIdleTimed] = useState(false);
  const { moves, isOnItsSide } = usePhoneStand();
  const isLevel = advice === 'KEEP';
  const isUpright = isWide && !isLevel && isOnItsSide === false;

  const logEvent = (event: LevelerEvent) =>
    analytics.logInteraction(STAGE, 'leveler', 'leveler', event);
  const logPress = (name: string, action: string) =>
    analytics.logInteraction(STAGE, name, 'BUTTON', action);
  const expectHelp = () => setHelp(({ round }) => ({ isExpected: true, round: round + 1 }));
  if (wasActive !== isActive) {
    setWasActive(isActive);
    expectHelp();
  }

  // A ref is used, as there are more readings than redraws.
  const lastAdvice = useRef<LevelAdvice>(undefined);

  function follow(pitchAngle: number) {
    const next = adviseOn(pitchAngle);
    const before = lastAdvice.current;
    if (next === before) return;
    lastAdvice.current = next;
    setAdvice(next);
    if (before === undefined) logEvent(next === 'KEEP' ? 'CORRECTLY_LEVELED' : 'NOT_LEVELED');
    if (next === 'KEEP') {
      logEvent('VERIFYING_LEVEL');
    } else if (before === 'KEEP') {
      logEvent('NOT_LEVELED');
      setIsDeviceAligned(false);
    }
  }

  useLevelerTimer('verifying', isActive && isLevel && !isDeviceAligned, () => {
    setIsDeviceAligned(true);
    logEvent('CORRECTLY_LEVELED');
    playChimeSound(audioControl, timeouts);
    setShowAlignmentHelp(false);
    setHelp({ isExpected: false, round: 0 });
    setIsIdleTimed(false);
  });

  useLevelerTimer('checkmarkShown', isActive && isDeviceAligned, () => onFinishedSubFlow(STAGE));

  function openHelp() {
    log.debug(`User is failing for ${LEVELER_TIMES.needHelp} ms, showing help popup`);
    metrics.client.recordCount('LevelerHelpOpen');
    analytics.logInteraction(STAGE, 'levelerHelpModal', 'levelerHelpModal', 'HELP_MODAL_SHOWN');
    setShowAlignmentHelp(true);
    setIsIdleTimed(true);
  }

  useLevelerTimer(
    'needHelp',
    isActive && help.isExpected && !showAlignmentHelp,
    // Without a network, the workout is waiting anyway, so no help opens.
    () => (isOnline && !isLevel ? openHelp() : expectHelp()),
    help.round,
  );

  const endIdleWorkout = () => {
    log.debug(`User was idle for ${LEVELER_TIMES.idle} ms`);
    onFatalError(STAGE, 'PHONE_POSITIONING_IDLE');
  };
  useLevelerTimer('idle', isActive && isIdleTimed, endIdleWorkout, moves);

  function closeHelp() {
    setShowAlignmentHelp(false);
    setIsIdleTimed(false);
    expectHelp();
  }

  function showInstructions() {
    setShowAlignmentHelp(false);
    logPress('getHelp', 'get_help');
    onFinishedSubFlow(STAGE, 'SHOW_INSTRUCTIONS');
  }

  function cancel() {
    logPress('CancelButton', 'cancel_button');
    onFinishedSubFlow(STAGE, 'EXIT');
  }
  const [passOncePerBurst] = useState(() =>
    debounceIfSet((press: () => void) => press(), CANCEL_INTERVAL_MS),
  );

  const begin = useEffectEvent(() => (isDeviceAligned ? undefined : playLevelYourPhoneSound(apis)));
  const stopCues = useEffectEvent(() => audioControl.stop('Cues'));
  useEffect(() => {
    if (!isActive) return undefined;
    const cancelSound = begin();
    return () => {
      cancelSound?.();
      stopCues();
    };
  }, [isActive]);

  return (
    <View testID="Leveler" style={absoluteFillParent}>
      <View style={[absoluteFillParent, styles.untouched]}>
        <ScrimDark width="100%" height="100%" preserveAspectRatio="none" />
      </View>
      <LevelIndicator isDeviceAligned={isDeviceAligned} onReading={follow} />
      {!isDeviceAligned && (
        <View style={[absoluteFillParent, styles.column, padding]}>
          <View style={[styles.statement, isWide && styles.wideStatement]}>
            {isRepositioning && <PauseIcon />}
            <InformationalText
              advice={isUpright ? 'TURN' : (advice ?? 'NONE')}
              isRepositioning={isRepositioning}
            />
          </View>
          <View style={styles.lowerHalf}>
            <HelpButton
              title={aiwLocalization('GET_HELP')}
              testID="alignmentGetHelp"
              onPress={showInstructions}
            />
          </View>
        </View>
      )}
      <CloseButton
        isHidden={showAlignmentHelp}
        tintColor={rivuzeColorsV2.coreWhite}
        onPress={() => passOncePerBurst(cancel)}
      />
      <LevelerHelpSheet
        showAlignmentHelp={showAlignmentHelp}
        onHelpClose={closeHelp}
        onSecondaryButtonClick={showInstructions}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  untouched: { pointerEvents: 'none' },
  column: { pointerEvents: 'box-none' },
  // The text is above the level's guide, which is in the center of the screen.
  statement: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.huge,
    paddingBottom: rivuzeSpacing.medium,
    pointerEvents: 'none',
  },
  wideStatement: { flexDirection: 'row' },
  lowerHalf: { flex: 1, justifyContent: 'flex-end', padding: rivuzeSpacing.medium },
});
