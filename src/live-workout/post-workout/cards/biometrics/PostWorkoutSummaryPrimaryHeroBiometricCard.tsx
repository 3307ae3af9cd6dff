import type { Activity } from '#presentation/schema';

import type { SessionCardProps } from '../../SessionCardProps';

export interface PostWorkoutSummaryPrimaryHeroBiometricCardProps extends SessionCardProps {
  /** In this order. */
  biometrics: Activity.PostWorkoutSummaryPrimaryHeroBiometricWidgetV2['primaryHeroBiometrics'];
}

/** What matters most of the workout. Not drawn yet. */
export default function PostWorkoutSummaryPrimaryHeroBiometricCard(
  _props: PostWorkoutSummaryPrimaryHeroBiometricCardProps,
) {
  return null;
}
