import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { momentNow, momentToLocalDate } from '#fitness-plan/base';
import { RivuzeButtonTextStandard, RivuzeToggleSwitch } from '#ui/buttons';
import { RivuzeDeveloperPage, RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { HERO_METRIC_FORMATS } from '../data/heroMetrics';
import { useRhrFromBivoData } from '../data/useRhrFromBivoData';

interface RhrHookProps {
  initialDate: DateTime;
  maxDaysToMove: number;
  moveBackwards: boolean;
}

function FitnessRhrHookDebugView({ initialDate, maxDaysToMove, moveBackwards }: RhrHookProps) {
  const direction = moveBackwards ? 'backward' : 'forward';
  const { status, data } = useRhrFromBivoData({ initialDate, maxDaysToMove, direction });
  const unit = HERO_METRIC_FORMATS.resting_heart_rate().valueUnitPairs[0]?.unit;
  return (
    <View>
      <RivuzeText>{`State: ${status}`}</RivuzeText>
      <RivuzeText>Date:</RivuzeText>
      {data && <RivuzeText>{momentToLocalDate(data.date)}</RivuzeText>}
      <RivuzeText>Data:</RivuzeText>
      {data && (
        <>
          <RivuzeText>-- RHR Status: Available</RivuzeText>
          <RivuzeText>{`--- Value: ${data.value}`}</RivuzeText>
          <RivuzeText>{`--- Unit: ${unit}`}</RivuzeText>
        </>
      )}
    </View>
  );
}

/** Looks for a resting heart rate, from any day on. */
export default function FitnessUseRhrFromBivoDebugPage() {
  const [moveBackwards, setMoveBackwards] = useState(true);
  const [initialDate, setInitialDate] = useState(momentNow);
  const [dateText, setDateText] = useState(() => momentToLocalDate(initialDate));
  const [maxDaysText, setMaxDaysText] = useState('10');
  const typedDate = DateTime.fromFormat(dateText, 'yyyy-MM-dd');

  return (
    <RivuzeDeveloperPage title="Resting heart rate">
      <RivuzeText>Max days to move:</RivuzeText>
      <RivuzeDeveloperTextField
        label="Max days to move"
        inputMode="numeric"
        value={maxDaysText}
        onChangeText={setMaxDaysText}
      />
      <View style={styles.row}>
        <RivuzeText>Move backwards:</RivuzeText>
        <RivuzeToggleSwitch
          accessibilityLabel="Move backwards"
          value={moveBackwards}
          onValueChange={setMoveBackwards}
        />
      </View>
      <RivuzeText>Initial date:</RivuzeText>
      <RivuzeDeveloperTextField label="Initial date" value={dateText} onChangeText={setDateText} />
      <RivuzeButtonTextStandard
        title="Apply initial date"
        testID="apply_input-date"
        disabled={!typedDate.isValid}
        onPress={() => setInitialDate(typedDate)}
      />
      <FitnessRhrHookDebugView
        initialDate={initialDate}
        maxDaysToMove={Number(maxDaysText)}
        moveBackwards={moveBackwards}
      />
    </RivuzeDeveloperPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
