import type { ViewProps } from 'react-native';

/**
 * A phone gets none: iOS knows no live regions, and Android's say nothing when they appear. So the
 * kit announces their texts on both, and Android must not repeat them.
 */
export const liveRegionProps = (
  _live: ViewProps['aria-live'],
): Pick<ViewProps, 'aria-live'> => ({});
