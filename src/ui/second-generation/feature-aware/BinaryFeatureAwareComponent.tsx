import type { ReactNode } from 'react';

import { FeatureAwareComponent } from './FeatureAwareComponent';

interface BinaryFeatureAwareComponentProps {
  featureName: string;
  unlockedTreatments?: readonly string[];
  /** The treatments that lock the component. If this is set, every other treatment unlocks it. */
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
