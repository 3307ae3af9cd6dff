import type { ReactNode } from 'react';

import { FeatureAwareComponent } from './FeatureAwareComponent';

interface BinaryFeatureAwareComponentProps {
  featureName: string;
  unlockedTreatments?: readonly string[];
  /** Where it is given, it decides alone: every other treatment unlocks. */
  lockedTreatments?: readonly string[];
  unlockedComponent?: ReactNode;
  lockedComponent?: ReactNode;
}

export function BinaryFeatureAwareComponent({
  featureName,
  unlockedTreatments = [],
  lockedTreatments,
  unlockedComponent,
  lockedComponent,
}: BinaryFeatureAwareComponentProps) {
  const unlocks = (treatment: string) =>
    lockedTreatments
      ? !lockedTreatments.includes(treatment)
      : unlockedTreatments.includes(treatment);

  return (
    <FeatureAwareComponent
      featureName={featureName}
      render={(treatment) => (unlocks(treatment) ? unlockedComponent : lockedComponent)}
    />
  );
}
