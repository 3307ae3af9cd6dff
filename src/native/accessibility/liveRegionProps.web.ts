import type { ViewProps } from 'react-native';

export const liveRegionProps = (live: ViewProps['aria-live']) => ({ 'aria-live': live });
