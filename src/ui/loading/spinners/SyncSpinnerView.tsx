import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SpinningView } from '#native/animation';
import { icoStatusSyncStill as SyncArrows } from '#ui/icons';

import { getString } from '../strings';

interface SyncSpinnerViewProps {
  size?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The rotating arrows of a running sync. */
export function SyncSpinnerView({ size = 28, style, testID }: SyncSpinnerViewProps) {
  return (
    <View
      accessible
      role="progressbar"
      aria-label={getString('syncing')}
      testID={testID}
      style={[styles.box, style]}
    >
      <SpinningView>
        <SyncArrows width={size} height={size} />
      </SpinningView>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
