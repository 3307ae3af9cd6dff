import type { Activity } from '#presentation/schema';

import type { SessionCardProps } from '../../SessionCardProps';

export interface PostWorkoutSummarySecondaryHeroBiometricCardProps extends SessionCardProps {
  /** In this order. */
  biometrics: Activity.PostWorkoutSummarySecondaryHeroBiometricWidgetV2['secondaryHeroBiometrics'];
}

/** The figures below. Not drawn yet. */
export default function PostWorkoutSummarySecondaryHeroBiometricCard(
  _props: PostWorkoutSummarySecondaryHeroBiometricCardProps,
) {
  return null;
}
