import { useEffect, type PropsWithChildren, type ReactNode } from 'react';

import { useDigitalOnly } from '#home/device-onboarding';
import { homePageMetrics } from '#home/feed';
import { Log } from '#platform/utilities';

const LOG_PREFIX = '[Homepage]';

function recordHiddenComponentShown(name: string): void {
  homePageMetrics.recordCounter('HiddenComponentShown', name);
  Log.info(LOG_PREFIX, `No devices paired, component ${name} is hidden`);
}

function HiddenComponent({ hiddenComponent }: { hiddenComponent: string }) {
  useEffect(() => recordHiddenComponentShown(hiddenComponent), [hiddenComponent]);
  return null;
}

/** Hides its children from people without a device. In a store build everybody sees them. */
export function DeviceExperienceGate({
  name,
  children,
}: PropsWithChildren<{ name: string }>): ReactNode {
  const [isDigitalOnly] = useDigitalOnly();
  return isDigitalOnly ? <HiddenComponent hiddenComponent={name} /> : children;
}
