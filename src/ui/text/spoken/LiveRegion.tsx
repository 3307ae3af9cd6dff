import type { Ref } from 'react';
import { View, type ViewInstance, type ViewProps } from 'react-native';

import { liveRegionProps } from '#native/accessibility';

import { livenessOf, LivenessContext } from './liveness';

/**
 * A view whose texts are announced automatically, as `RivuzeText` does with the same props: with
 * the role "alert" or "status" when they appear or change, and with only `aria-live` when they
 * change.
 */
export function LiveRegion({
  'aria-live': live,
  ...props
}: ViewProps & { ref?: Ref<ViewInstance> | undefined }) {
  return (
    <LivenessContext value={livenessOf({ role: props.role, 'aria-live': live })}>
      <View {...props} {...liveRegionProps(live)} />
    </LivenessContext>
  );
}
