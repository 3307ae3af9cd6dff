import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { daysSinceDateText } from '../../base/dates';
import { braskLocalization } from '../../strings';

/** The date of an assessment. It keeps its line while the date isn't known. */
export const BraskDateSinceAssessment = ({ dateISO }: { dateISO: string | null }) => (
  <RivuzeText style={styles.text}>
    {dateISO === null
      ? braskLocalization.getString('days_since', { count: ' ' })
      : daysSinceDateText(dateISO)}
  </RivuzeText>
);

const styles = StyleSheet.create({
  text: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.secondaryText, textAlign: 'right' },
});
