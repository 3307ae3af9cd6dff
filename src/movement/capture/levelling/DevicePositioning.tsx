/*
 * Guides a person to lean their phone at the right angle, and reports the outcome through
 * callbacks. Readings come in from `LiveLevel` through `follow`, which sets `isLevel`; together
 * with `stage` and the help sheet, this decides which timers run. Standing level for three seconds
 * leads from "levelling" to "aligned", and two more seconds there complete the alignment. A
 * reading outside the band leads back to "levelling". Skipping in the help sheet ends the reading
 * of the angle, and the person then confirms with a button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeBulletPointList } from '#ui/lists';
import { HelpButton, ScrimDark, usePhoneStand } from '#ui/phone-level';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';
import { BraskCloseButton } from '../../views/controls';
import { type AudioControl, playBraskChimeSound } from '../audio';
import { isLevel as isLevelAt } from './followPitch';
import { LiveLevel } from './LiveLevel';
import { useTimer } from './useTimer';

const { getString } = braskLocalization;

/**
 * A phone that is level from the start is reported after `verifying` and `checkmarkShown`
 * together, so after five seconds.
 */
const TIMES = {
  needHelp: 15 * ONE_SECOND_MS,
  idle: ONE_MINUTE_MS,
  verifying: 3 * ONE_SECOND_MS,
  checkmarkShown: 2 * ONE_SECOND_MS,
};

/**
 * The callbacks only report. The component goes on drawing its current stage until its owner takes
 * it away.
 */
export interface DevicePositioningProps {
  /** Whether the phone is set up before an exercise, and not during an interrupted one. */
  isPositioningBeforeExerciseBegin: boolean;
  /**
   * While this is false, no timer runs, but the angle is still read and shown.
   */
  shouldStartTimers: boolean;
  /**
   * Called when the phone has been level for a while, or when the person goes on after `onSkip`.
   */
  onAlignmentComplete: () => void;
  /**
   * Called when the person goes on with the phone as it stands. Its angle then doesn't matter any
   * more.
   */
  onSkip: () => void;
  onCancelPress: () => void;
  /**
   * Called each time the help opens, whether by the button or by itself.
   */
  onHelpShown: () => void;
  /** Called when nothing has happened for a minute, and the phone hasn't moved. */
  onLongUserIdle: () => void;
  audioControl: AudioControl;
}

/** Covers the camera's picture until the phone leans at the right angle, which it reads itself. */
export function DevicePositioning({
  isPositioningBeforeExerciseBegin,
  shouldStartTimers,
  onAlignmentComplete,
  onSkip,
  onCancelPress,
  onHelpShown,
  onLongUserIdle,
  audioControl,
}: DevicePositioningProps) {
  const { top, bottom } = useSafeAreaInsets();
  // "aligned" can fall back to "levelling", but nothing leads out of "skipped" while the component
  // is mounted.
  const [stage, setStage] = useState<'levelling' | 'aligned' | 'skipped'>('levelling');
  // Only the verdict on the angle is kept here. The angle itself stays in `LiveLevel`, so readings
  // with the same verdict don't redraw the whole view.
  const [isLevel, setIsLevel] = useState(false);
  const [isHelpOpen, setIsHelpOpen] = useState(false);
  // This is never reset, so the help opens by itself once at most, and not at all after the person
  // has opened it.
  const [wasHelped, setWasHelped] = useState(false);
  const { moves, isOnItsSide } = usePhoneStand(stage !== 'skipped');

  // A person who reads the help holds the phone, so it isn't steady even if it's level.
  const isSteady = shouldStartTimers && isLevel && !isHelpOpen;
  const needsHelp = shouldStartTimers && stage === 'levelling' && !wasHelped;

  // A reading outside the band or an opened help sheet ends `isSteady`, so 2.5 seconds of standing
  // level followed by a tilt don't count.
  useTimer(isSteady && stage === 'levelling', TIMES.verifying, () => {
    setStage('aligned');
    playBraskChimeSound(audioControl);
  });
  useTimer(isSteady && stage === 'aligned', TIMES.checkmarkShown, onAlignmentComplete);
  // Opening the sheet over a level phone would end `isSteady` and break off the three seconds that
  // are already under way.
  useTimer(needsHelp, TIMES.needHelp, () => {
    if (!isLevel) showHelp();
  });
  // The last argument starts the minute over whenever it changes: with a new stage, when the help
  // opens or closes, or when the phone moves. Who tilts the phone every five seconds is therefore
  // not idle, even after 70 seconds.
  useTimer(shouldStartTimers, TIMES.idle, onLongUserIdle, `${stage} ${isHelpOpen} ${moves}`);

  // Takes each reading of the angle. `stage` is up to date here although `LiveLevel` subscribes
  // just once, because its effect event calls the latest `onReading`.
  function follow(pitch: number) {
    const next = isLevelAt(pitch);
    setIsLevel(next);
    // Without this, a phone that slips while the check mark is shown would keep the mark. Now it
    // has to stand level for the full three seconds again.
    if (!next && stage === 'aligned') setStage('levelling');
  }

  function showHelp() {
    setIsHelpOpen(true);
    setWasHelped(true);
    onHelpShown();
  }

  const closeHelp = () => setIsHelpOpen(false);

  // Taking `LiveLevel` away with this stage also ends its subscription to the angle.
  // `onAlignmentComplete` isn't called yet, but waits for the button of the "skipped" view.
  function skip() {
    closeHelp();
    setStage('skipped');
    onSkip();
  }

  // A phone on its side has to be turned before its lean matters. This title shows only while the
  // phone isn't level.
  const advice = isOnItsSide ? 'positioning_upright_title' : 'positioning_title';

  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={StyleSheet.absoluteFill} pointerEvents="none">
        <ScrimDark width="100%" height="100%" preserveAspectRatio="none" />
      </View>
      {stage !== 'skipped' && <LiveLevel isAligned={stage === 'aligned'} onReading={follow} />}

      <View
        style={[StyleSheet.absoluteFill, styles.column, { paddingTop: top, paddingBottom: bottom }]}
        pointerEvents="box-none"
      >
        <BraskCloseButton
          color={rivuzeColorsV2.coreWhite}
          style={styles.close}
          onPress={onCancelPress}
        />
        {stage === 'levelling' && (
          <>
            <LiveRegion role="status" style={styles.texts} pointerEvents="none">
              <RivuzeText style={styles.title}>
                {getString(isLevel ? 'positioning_verified' : advice)}
              </RivuzeText>
              {!isLevel && (
                <RivuzeText style={styles.text}>
                  {getString(
                    isPositioningBeforeExerciseBegin
                      ? 'positioning_text'
                      : 'positioning_again_text',
                  )}
                </RivuzeText>
              )}
            </LiveRegion>
            <HelpButton title={getString('positioning_help_button')} onPress={showHelp} />
          </>
        )}
        {stage === 'skipped' && (
          <>
            <View style={styles.texts}>
              <RivuzeText style={styles.text}>
                {getString('positioning_skip_screen_text')}
              </RivuzeText>
            </View>
            <RivuzeButtonTextStandard
              title={getString('positioning_skip_screen_confirmation')}
              testID="finishSkipAlignment"
              onPress={onAlignmentComplete}
            />
          </>
        )}
      </View>

      <RivuzeBottomSheetContent
        visible={isHelpOpen}
        onCloseTouch={closeHelp}
        headline={getString('positioning_help_title')}
        ctaButtonText={getString('positioning_help_done')}
        ctaButtonOnPress={closeHelp}
        linkButtonText={getString('positioning_help_skip')}
        linkButtonOnPress={skip}
      >
        <RivuzeBulletPointList texts={getString('positioning_help_text').split('\n')} />
      </RivuzeBottomSheetContent>
    </View>
  );
}

/**
 * `texts` takes up the free height, which pushes the button below it to the bottom edge.
 */
const styles = StyleSheet.create({
  column: { marginHorizontal: rivuzeSpacing.outsideGutter, marginBottom: rivuzeSpacing.large },
  close: { alignSelf: 'flex-end' },
  texts: { flex: 1, gap: rivuzeSpacing.base, margin: rivuzeSpacing.large },
  title: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
  text: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
