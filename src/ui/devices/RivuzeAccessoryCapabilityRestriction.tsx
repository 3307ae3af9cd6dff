import type { ReactNode } from 'react';

import { type AccessoryCapabilities, useStoreSelector } from '#core/store';

type Capability = keyof AccessoryCapabilities;

interface RivuzeAccessoryCapabilityRestrictionProps {
  /** The required capability. If this is a list, one of them is enough. */
  renderIfDeviceSupports: Capability | readonly Capability[];
  children?: ReactNode;
}

/** Shows its content only when the paired band is known to have a capability. */
export function RivuzeAccessoryCapabilityRestriction({
  renderIfDeviceSupports,
  children,
}: RivuzeAccessoryCapabilityRestrictionProps): ReactNode {
  const isSupported = useStoreSelector(({ common }) =>
    [renderIfDeviceSupports]
      .flat()
      .some((name) => common?.accessory.capabilities[name] === 'SUPPORTED'),
  );
  return isSupported ? children : null;
}
