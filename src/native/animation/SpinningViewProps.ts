import type { ViewProps } from 'react-native';

export type SpinningViewProps = ViewProps;

export const TURN_MS = 900;
