import { DateTime } from 'luxon';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { LiveHeartRateSample } from '#connectivity/live-fitness';
import { createNumberLockupFormatPropsHeartRate, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { useLiveHeartRate } from '../heart-rate/readers';
import { useBandState } from '../heart-rate/useBandState';

const MOST_ROWS = 10;

interface Readings {
  latest?: LiveHeartRateSample;
  rows: readonly { sample: LiveHeartRateSample; isShaded: boolean }[];
}

function addReading({ rows }: Readings, sample: LiveHeartRateSample): Readings {
  const row = { sample, isShaded: !rows.at(-1)?.isShaded };
  return { latest: sample, rows: [...rows, row].slice(-MOST_ROWS) };
}

/** Shows the band's readings as they arrive. */
export function LiveHeartRateDataDebugPage() {
  const { accessoryStatus, devicePresence } = useBandState();
  const sample = useLiveHeartRate();
  const [readings, setReadings] = useState<Readings>({ rows: [] });
  if (sample && sample !== readings.latest) setReadings(addReading(readings, sample));

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <RivuzeText>{`Accessory Status: ${accessoryStatus}`}</RivuzeText>
      <RivuzeText>{`Accessory Presence: ${devicePresence ?? '--'}`}</RivuzeText>
      {readings.rows.map(({ sample: { bpm, date }, isShaded }) => (
        <View key={date.getTime()} role="listitem" style={[styles.row, isShaded && styles.shaded]}>
          <RivuzeText>
            {DateTime.fromJSDate(date).toLocaleString(DateTime.TIME_WITH_SECONDS)}
          </RivuzeText>
          <RivuzeNumberLockup
            size="base"
            linesOfText={1}
            {...createNumberLockupFormatPropsHeartRate(bpm)}
          />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: rivuzeSpacing.outsideGutter, gap: rivuzeSpacing.small },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: rivuzeSpacing.small,
  },
  shaded: { backgroundColor: rivuzeColorsV2.core100 },
});
