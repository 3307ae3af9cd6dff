interface ScanOrManualModalProps {
  visible: boolean;
  onCloseTouch: () => void;
  onPressScan: () => void;
  onPressManual: () => void;
}

/** Not built yet. */
export function ScanOrManualModal(_props: ScanOrManualModalProps) {
  return null;
}

export type ProfileRestrictionType = 'age' | 'weight' | 'height';

interface ProfileRestrictionModalProps {
  visible: boolean;
  onDismiss: () => void;
  profileRestrictionType: ProfileRestrictionType;
}

/** Not built yet. */
export function ProfileRestrictionModal(_props: ProfileRestrictionModalProps) {
  return null;
}
