import { StyleSheet, View } from 'react-native';

import type { TimeWindow } from '#platform/relative-time';
import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import { useShouldSurfaceEnvironmentData } from '../../../data/summary';
import { NullStateChart } from './NullStateChart';
import { SleepLandingTroubleshootingRow } from './SleepLandingTroubleshootingRow';

/** In place of the graph of a period without a night. */
export function SleepLandingEmptyGraph({ granularity }: Pick<TimeWindow, 'granularity'>) {
  const { width } = useSafeWindowDimensions();
  const shouldSurfaceEnvironmentData = useShouldSurfaceEnvironmentData();

  return (
    <View style={granularity === 'D' && styles.day}>
      {shouldSurfaceEnvironmentData ? (
        <SleepLandingTroubleshootingRow testID="troubleshooting-row" />
      ) : (
        <NullStateChart width={width} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ day: { marginTop: rivuzeSpacing.tiny + rivuzeSpacing.micro } });
