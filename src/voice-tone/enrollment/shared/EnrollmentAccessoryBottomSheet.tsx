import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useStoreSelector } from '#core/store';
import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeBottomSheet } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { getAudioCaptureNotPossibleReason, type AudioCapturePossibleReason } from '../../data/band';
import { vbmL10n, type VbmStringKey } from '../../strings';
import { count } from './reports';

/** Only the person can do something about the first two. */
const CHECKS: { reason: AudioCapturePossibleReason; counter: string; bullet?: VbmStringKey }[] = [
  {
    reason: 'AccessoryNotInUse',
    counter: 'EnrollmentStartFailedAccessoryNotInUse',
    bullet: 'enrollment_accessory_not_on_wrist_check',
  },
  {
    reason: 'UserMuted',
    counter: 'EnrollmentStartFailedUserMuted',
    bullet: 'enrollment_accessory_band_mic_muted',
  },
  { reason: 'BatteryCriticallyLow', counter: 'EnrollmentStartFailedBatteryCriticallyLow' },
  { reason: 'StorageFull', counter: 'EnrollmentStartFailedStorageFull' },
  { reason: 'UserSleeping', counter: 'EnrollmentStartFailedUserSleeping' },
  { reason: 'AudioDeletionInProgress', counter: 'EnrollmentStartFailedUAudioDeletionInProgress' },
];

const findFailures = (mask: number) =>
  CHECKS.filter(({ reason }) => getAudioCaptureNotPossibleReason(mask, reason));

interface EnrollmentAccessoryBottomSheetProps {
  visible: boolean;
  title: string;
  onTryAgainPress: () => void;
  onSetUpToneMapLaterPress: () => void;
  onClosePress: () => void;
}

/** What is to be put right on the band, until the band says that it is. */
export function EnrollmentAccessoryBottomSheet({
  visible,
  title,
  onTryAgainPress,
  onSetUpToneMapLaterPress,
  onClosePress,
}: EnrollmentAccessoryBottomSheetProps) {
  const mask = useStoreSelector(({ common }) =>
    common?.accessory.accessoryStatus === 'Connected'
      ? (common.accessory.audioCapturePossible ?? 0)
      : 0,
  );
  const bullets = findFailures(mask).flatMap(({ bullet }) =>
    bullet ? vbmL10n.getString(bullet) : [],
  );

  useEffect(() => {
    if (visible) findFailures(mask).forEach(({ counter }) => count(counter));
  }, [visible, mask]);

  return (
    <RivuzeBottomSheet visible={visible} title={title} onCloseTouch={onClosePress}>
      <RivuzeNumberedList texts={bullets} />
      <RivuzeButtonTextStandard
        title={commonStrings.getString('try_again')}
        testID="enrollmentAccessoryTryAgainButton"
        disabled={bullets.length > 0}
        onPress={onTryAgainPress}
        buttonStyle={styles.button}
      />
      <RivuzeButtonTextTransparent
        title={vbmL10n.getString('enrollment_trouble_set_up_later')}
        testID="enrollmentAccessorySetUpToneMapLaterButton"
        onPress={onSetUpToneMapLaterPress}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({ button: { marginTop: rivuzeSpacing.base } });
