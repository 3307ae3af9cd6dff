import { useEffect } from 'react';

import { useStoreSelector } from '#core/store';
import { RivuzeNumberedList } from '#ui/lists';

import { getAudioCaptureNotPossibleReason, type AudioCapturePossibleReason } from '../../data/band';
import { vbmL10n, type VbmStringKey } from '../../strings';
import { count } from './reports';
import { TroubleSheet } from './TroubleSheet';

/** The reasons to check. Only the first two can be changed by the person. */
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

/** Tells what to change on the band, until the band reports that it's done. */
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
    <TroubleSheet
      visible={visible}
      title={title}
      actionTestID="enrollmentAccessoryTryAgainButton"
      actionDisabled={bullets.length > 0}
      onAction={onTryAgainPress}
      onClose={onClosePress}
      laterTestID="enrollmentAccessorySetUpToneMapLaterButton"
      onSetUpLater={onSetUpToneMapLaterPress}
    >
      <RivuzeNumberedList texts={bullets} />
    </TroubleSheet>
  );
}
