import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';
import { successAnimation as Checkmark } from '#ui/icons';
import { usePageInsets } from '#ui/pages';
import { HelpButton, ScrimDark } from '#ui/phone-level';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';
import { BraskCloseButton } from '../../views/controls';
import { type AudioControl, playBraskChimeSound } from '../audio';
import { useTimer } from '../levelling';

const { getString } = braskLocalization;

const TIMEOUT_TIMES = {
  needHelp: 15 * ONE_SECOND_MS,
  idle: ONE_MINUTE_MS,
  verifying: 2 * ONE_SECOND_MS,
  checkmarkShown: 2 * ONE_SECOND_MS,
};

const CHECKMARK_SIZE = 150;

export interface PoseVerificationProps {
  /** Whether the camera sees the whole person. */
  isPoseVerified: boolean;
  /** Called once, after the person has stood there for a while and has been told. */
  onPoseVerified: () => void;
  onHelpShown: () => void;
  /** Called when nobody has stood in the right place for a minute. */
  onLongUserIdle: () => void;
  onCancelPress: () => void;
  onBackToSetup: () => void;
  audioControl: AudioControl;
}

/** Covers the camera's picture until the whole person is in it. */
export function PoseVerificationComponent({
  isPoseVerified,
  onPoseVerified,
  onHelpShown,
  onLongUserIdle,
  onCancelPress,
  onBackToSetup,
  audioControl,
}: PoseVerificationProps) {
  const { top } = usePageInsets();
  const [isDone, setIsDone] = useState(false);
  const [isHelpShown, setIsHelpShown] = useState(false);

  useTimer(isPoseVerified && !isDone, TIMEOUT_TIMES.verifying, () => {
    setIsDone(true);
    playBraskChimeSound(audioControl);
  });
  useTimer(isDone, TIMEOUT_TIMES.checkmarkShown, onPoseVerified);
  const isFitting = isPoseVerified || isDone;
  useOverdue(TIMEOUT_TIMES.needHelp, isFitting, () => {
    setIsHelpShown(true);
    onHelpShown();
  });
  useOverdue(TIMEOUT_TIMES.idle, isFitting, onLongUserIdle);

  const showsHelp = isHelpShown && !isFitting;
  const request = isHelpShown ? 'pose_help_title' : 'pose_title';

  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={StyleSheet.absoluteFill}>
        <ScrimDark width="100%" height="100%" preserveAspectRatio="none" />
      </View>
      <BraskCloseButton
        color={rivuzeColorsV2.coreWhite}
        style={[styles.close, { top }]}
        onPress={onCancelPress}
      />
      <View style={styles.frame}>
        <View style={[styles.bracket, styles.upper]} />
        <View style={[styles.bracket, styles.lower]} />
        <LiveRegion role="status" style={styles.texts}>
          <RivuzeText style={styles.title}>
            {getString(isFitting ? 'pose_verified' : request)}
          </RivuzeText>
          {showsHelp && <RivuzeText style={styles.help}>{getString('pose_help_text')}</RivuzeText>}
        </LiveRegion>
        {showsHelp && (
          <HelpButton title={getString('pose_back_to_setup')} onPress={onBackToSetup} />
        )}
      </View>
      {isDone && (
        <View style={[StyleSheet.absoluteFill, styles.middle]} pointerEvents="none">
          <Checkmark width={CHECKMARK_SIZE} height={CHECKMARK_SIZE} />
        </View>
      )}
    </View>
  );
}

/**
 * Calls back once the time has passed without success. People who are about to succeed get some
 * more time.
 */
function useOverdue(ms: number, isSucceeding: boolean, onOverdue: () => void) {
  const [isOver, setIsOver] = useState(false);
  const [isTold, setIsTold] = useState(false);
  useTimer(!isOver, ms, () => setIsOver(true));
  useTimer(isOver && !isTold && !isSucceeding, 0, () => {
    setIsTold(true);
    onOverdue();
  });
}

const styles = StyleSheet.create({
  close: { position: 'absolute', right: rivuzeSpacing.base },
  frame: {
    position: 'absolute',
    top: '15%',
    width: '100%',
    height: '82%',
    paddingHorizontal: rivuzeSpacing.huge,
    paddingVertical: rivuzeSpacing.large,
  },
  bracket: {
    position: 'absolute',
    left: '10%',
    right: '10%',
    height: '20%',
    borderWidth: 10,
    borderColor: rivuzeColorsV2.coreWhite,
  },
  upper: { top: 0, borderBottomWidth: 0 },
  lower: { bottom: 0, borderTopWidth: 0 },
  texts: { flex: 1, gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
  help: {
    ...rivuzeFontsV2.base,
    lineHeight: 20,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'center',
  },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
