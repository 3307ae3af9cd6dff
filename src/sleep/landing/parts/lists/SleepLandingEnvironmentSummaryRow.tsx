/*
 * Shows the bedroom's readings in a row, with a graph of the light disturbances below when there
 * is a night to draw. Readings without an available amount are dropped, and the rest each become a
 * pressable item. The whole row goes away without a schema, without access to room data, or when
 * neither readings nor graph are left.
 */
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { useShouldSurfaceEnvironmentData, type SleepSummarySchema } from '../../../data/summary';
import { amountOf } from '../../figures';
import { lightDisturbanceColor, LightDisturbancesDayGraphWithPopover } from '../../night';
import { SleepLandingEnvironmentSummaryRowBiometrics } from './SleepLandingEnvironmentSummaryRowBiometrics';
import { useNightWithLights } from './useNightWithLights';

interface SleepLandingEnvironmentSummaryRowProps {
  schema: SleepSummarySchema | null;
  /** Is given the function that closes the graph's popover. */
  setRequestDismiss: (dismiss: () => void) => void;
}

/**
 * Also the order of the readings from left to right.
 */
const READINGS = ['RoomTemperature', 'RoomHumidity', 'AmbientLightLevel'] as const;

function getEnvironmentSummaryRowData({ data }: SleepSummarySchema) {
  return READINGS.flatMap((biometric) => {
    // Only the status is checked, so an available amount whose value is null would still get a
    // place in the row.
    const amount = amountOf(data.biometrics[biometric]);
    return amount.featureStatus === 'Available' ? { biometric, value: amount.value } : [];
  });
}

/** The bedroom at a glance, for people with the bedside device. */
export function SleepLandingEnvironmentSummaryRow({
  schema,
  setRequestDismiss,
}: SleepLandingEnvironmentSummaryRowProps) {
  const canSeeRoom = useShouldSurfaceEnvironmentData();
  const night = useNightWithLights(schema);
  // Stays below both hooks: React needs them called in the same order on every render, even when
  // nothing is shown.
  if (!schema || !canSeeRoom) return null;

  const readings = getEnvironmentSummaryRowData(schema);
  // Either part is enough to keep the row, so a night with lights but no readings still has its
  // graph.
  if (readings.length === 0 && !night) return null;

  return (
    <View style={styles.row}>
      <View style={styles.readings}>
        {readings.map((reading) => (
          <SleepLandingEnvironmentSummaryRowBiometrics
            key={reading.biometric}
            {...reading}
            relativeTime={schema.relativeTime}
          />
        ))}
      </View>
      {night && (
        <LightDisturbancesDayGraphWithPopover
          {...night}
          testID="light-disturbances"
          intervalColor={lightDisturbanceColor}
          shouldShowAwakeGraph={false}
          setRequestDismiss={setRequestDismiss}
        />
      )}
    </View>
  );
}

/**
 * The side margin is on the readings alone, so the graph gets none from this row.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: rivuzeSpacing.base, gap: rivuzeSpacing.small },
  readings: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
});
