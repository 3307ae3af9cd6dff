import { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { type NumberLockupFormatProps, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface LatestValueProps {
  title: string;
  value: NumberLockupFormatProps;
  testID: string;
  /** The source of the value. Undefined if there is no value. */
  source?: { label: string; date: DateTime };
}

/** Shows the figure that a page is about. */
export function LatestValue({ title, value, testID, source }: LatestValueProps) {
  return (
    <View style={styles.row}>
      <View style={styles.value}>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {title}
        </RivuzeText>
        <RivuzeNumberLockup {...value} size="huge" testID={testID} />
      </View>
      {source && (
        <View style={styles.source}>
          <RivuzeText style={styles.label}>{source.label}</RivuzeText>
          <RivuzeText style={rivuzeFontsV2.small}>
            {source.date.toLocaleString(DateTime.DATE_MED)}
          </RivuzeText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  value: { flex: 1, gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
  source: { alignItems: 'flex-end', gap: rivuzeSpacing.tiny },
  label: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.core800 },
});
