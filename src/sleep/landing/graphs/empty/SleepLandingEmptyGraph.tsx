import { StyleSheet, View } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import type { TimeWindow } from '#platform/relative-time';
import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import { determineTroubleshootingType } from './determineTroubleshootingType';
import { NullStateChart } from './NullStateChart';
import { SleepLandingTroubleshootingRow } from './SleepLandingTroubleshootingRow';

/** In place of the graph of a period without a night. */
export function SleepLandingEmptyGraph({ granularity }: Pick<TimeWindow, 'granularity'>) {
  const { width } = useSafeWindowDimensions();
  const { value: type, status } = useAsyncLoader(determineTroubleshootingType);
  // One message would take the place of the other, and of the help that was opened from it.
  if (status === 'loading') return null;

  return (
    <View style={granularity === 'D' && styles.day}>
      {type ? (
        <SleepLandingTroubleshootingRow testID="troubleshooting-row" type={type} />
      ) : (
        <NullStateChart width={width} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ day: { marginTop: rivuzeSpacing.tiny + rivuzeSpacing.micro } });
