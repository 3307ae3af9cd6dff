import { View, type ViewProps } from 'react-native';

interface ImpressionsTrackerProps extends ViewProps {
  /** The name that the impression is reported with. */
  componentName: string;
}

/** Not built yet: it reports nothing. */
export function ImpressionsTracker(props: ImpressionsTrackerProps) {
  return <View {...props} />;
}
