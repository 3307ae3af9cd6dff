import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { ONE_HOUR_MS } from '#platform/utilities';
import { createNumberLockupFormatPropsDurationHrMinOrMin, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization } from '../../strings';

const { getString } = sleepLocalization;

const SHORT_SPAN_MS = 3 * ONE_HOUR_MS;

/** The length of a night. Its start and end count to the whole minute, as the handles show them. */
const spanBetween = (start: DateTime, end: DateTime) =>
  end.startOf('minute').diff(start.startOf('minute')).toMillis();

/** The length of the night as it is chosen, with a warning if it is short. */
export function ChosenLength({ startTime, endTime }: Record<'startTime' | 'endTime', DateTime>) {
  const span = spanBetween(startTime, endTime);

  return (
    <View style={styles.section}>
      <RivuzeText style={styles.label}>{getString('sleep_edit_session_page_length')}</RivuzeText>
      <RivuzeNumberLockup size="large" {...createNumberLockupFormatPropsDurationHrMinOrMin(span)} />
      {span <= SHORT_SPAN_MS && (
        <RivuzeText style={styles.note}>{getString('sleep_simplified_help_short_desc')}</RivuzeText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: rivuzeSpacing.outsideGutter },
  label: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.brandText },
  note: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
