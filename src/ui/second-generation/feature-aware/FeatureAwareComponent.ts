import type { ReactNode } from 'react';

import { useFeatureAware } from './useFeatureAware';

interface FeatureAwareComponentProps {
  featureName: string;
  render: (treatment: string) => ReactNode;
}

/** Draws content that depends on a feature's treatment, and nothing until that is known. */
export function FeatureAwareComponent({ featureName, render }: FeatureAwareComponentProps) {
  const treatment = useFeatureAware(featureName);
  return treatment === undefined ? null : render(treatment);
}
