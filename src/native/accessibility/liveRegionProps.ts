import type { ViewProps } from 'react-native';

/**
 * Props that make a text a live region. A phone gets none: iOS doesn't have live regions, and
 * Android doesn't announce new ones. So the kit announces their texts on both, and Android must not
 * repeat them.
 */
export const liveRegionProps = (
  _live: ViewProps['aria-live'],
): Pick<ViewProps, 'aria-live'> => ({});
