import { useEffect, type PropsWithChildren, type ReactNode } from 'react';

import { DeviceBasedHomepageExperienceFeature, homePageMetrics } from '#home/feed';
import { isStoreBuild, Log } from '#platform/utilities';
import { BinaryFeatureAwareComponent } from '#ui/second-generation';

const LOG_PREFIX = '[Homepage]';

const { featureName, unlockedTreatments } = DeviceBasedHomepageExperienceFeature;

function recordHiddenComponentShown(name: string): void {
  homePageMetrics.recordCounter('HiddenComponentShown', name);
  Log.info(LOG_PREFIX, `No devices paired, component ${name} is hidden`);
}

function HiddenComponent({ hiddenComponent }: { hiddenComponent: string }) {
  useEffect(() => recordHiddenComponentShown(hiddenComponent), [hiddenComponent]);
  return null;
}

/** For what a person without a device doesn't see. In a store build everybody sees it. */
export function DeviceExperienceGate({
  name,
  children,
}: PropsWithChildren<{ name: string }>): ReactNode {
  if (isStoreBuild()) return children;

  return (
    <BinaryFeatureAwareComponent
      featureName={featureName}
      unlockedTreatments={unlockedTreatments}
      unlockedComponent={children}
      lockedComponent={<HiddenComponent hiddenComponent={name} />}
    />
  );
}
