import { StyleSheet, View } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import type { TimeWindow } from '#platform/relative-time';
import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import { determineTroubleshootingType } from './determineTroubleshootingType';
import { NullStateChart } from './NullStateChart';
import { SleepLandingTroubleshootingRow } from './SleepLandingTroubleshootingRow';

/** Stands in place of a graph when the period has no night. */
export function SleepLandingEmptyGraph({ granularity }: Pick<TimeWindow, 'granularity'>) {
  const { width } = useSafeWindowDimensions();
  const { value: situation } = useAsyncLoader(determineTroubleshootingType);
  // Waits for the answer, or a second message would soon replace the first.
  if (!situation) return null;
  const hasBand = situation.type === 'Band' || situation.type === 'Mixed';

  return (
    <View style={granularity === 'D' && styles.day}>
      {situation.canSeeRoom ? (
        <SleepLandingTroubleshootingRow testID="troubleshooting-row" type={situation.type} />
      ) : (
        <NullStateChart width={width} hasBand={hasBand} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ day: { marginTop: rivuzeSpacing.tiny + rivuzeSpacing.micro } });
