import { StyleSheet, View } from 'react-native';

import { ONE_MINUTE_MS } from '#platform/utilities';
import type { ContentCardData } from '#programs/base';
import { createNumberLockupFormatPropsDurationHrMinOrMin, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { Dot } from '../Dot';

/** Writes a length as "1 h", not "1 h 0 min". */
function describeMinutes(minutes: number) {
  const { valueUnitPairs } = createNumberLockupFormatPropsDurationHrMinOrMin(
    minutes * ONE_MINUTE_MS,
  );
  const [hours, rest] = valueUnitPairs;
  return rest?.value === '0' && hours ? [hours] : valueUnitPairs;
}

/** Shows the content's length and its short texts. A program's length is above the card. */
export function ContentCardFacts({ contentType, duration, subTitle }: ContentCardData) {
  const hasDuration = contentType !== 'PROGRAM' && duration !== undefined;

  return (
    <View style={styles.facts}>
      {hasDuration && (
        <View style={styles.duration}>
          <RivuzeNumberLockup size="tiny" valueUnitPairs={describeMinutes(duration.value)} />
        </View>
      )}
      {hasDuration && subTitle.length > 0 && <Dot />}
      <RivuzeText numberOfLines={1} style={styles.texts}>
        {subTitle.join('  ·  ')}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  duration: { flexShrink: 0 },
  texts: { ...rivuzeFontsV2.tiny, flexShrink: 1, color: rivuzeColorsV2.core800 },
});
