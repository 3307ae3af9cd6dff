/*
 * Draws the event log as a table: a line of column headings, and rows that are either a date or an
 * event. Headings and events share the same line and width styles, which keeps their columns
 * aligned. Pressing an event opens its detail page.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { RivuzeText } from '#ui/text';
import { fontsV2, minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { hasFailed, printDuration, printTime, type EventLogRow } from './eventRows';

/**
 * Must keep the same order and widths as the cells of an event line: three wide and one narrow.
 */
export function ColumnHeadings() {
  return (
    <View style={styles.line}>
      <RivuzeText style={[rivuzeFontsV2.h4, styles.wide]}>Time</RivuzeText>
      <RivuzeText style={[rivuzeFontsV2.h4, styles.wide, styles.centred]}>Type</RivuzeText>
      <RivuzeText style={[rivuzeFontsV2.h4, styles.wide, styles.right]}>Result</RivuzeText>
      <RivuzeText style={[rivuzeFontsV2.h4, styles.narrow, styles.right]}>Dur.</RivuzeText>
    </View>
  );
}

export function EventLogLine({ row }: { row: EventLogRow }) {
  // A row with a date key is a separator. Returning here leaves only event rows for the code
  // below.
  if ('date' in row) {
    return (
      <RivuzeText role="heading" aria-level={2} style={styles.date}>
        {row.date}
      </RivuzeText>
    );
  }

  const { event } = row;
  const { small } = rivuzeFontsV2;
  // The whole event is passed to the detail page, not an id. In the result cell the failure style
  // comes last, so its bold face and error colour win over the small style; for other events the
  // condition gives false, which React Native ignores.
  return (
    <Pressable
      role="button"
      onPress={() => navigate('NDPEventDetailPage', { event })}
      style={({ pressed }) => [styles.line, pressed && styles.pressed]}
    >
      <RivuzeText style={[small, styles.wide]}>{printTime(event)}</RivuzeText>
      <RivuzeText style={[small, styles.wide, styles.centred]}>{event.eventType}</RivuzeText>
      <RivuzeText style={[small, styles.wide, styles.centred, hasFailed(event) && styles.failed]}>
        {event.result}
      </RivuzeText>
      <RivuzeText style={[small, styles.narrow, styles.right]}>{printDuration(event)}</RivuzeText>
    </Pressable>
  );
}

/**
 * Widths are shares of the space left after gaps and padding: with 350 points left, the wide
 * columns get 100 each and the narrow one 50. The line's minHeight keeps the whole pressable row
 * at least minTouchSize high.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
    minHeight: minTouchSize,
    paddingHorizontal: 10,
    paddingVertical: rivuzeSpacing.tiny,
    borderBottomWidth: 1,
    borderBottomColor: rivuzeColorsV2.core300,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  date: {
    ...rivuzeFontsV2.h5,
    padding: rivuzeSpacing.tiny,
    textAlign: 'center',
    backgroundColor: rivuzeColorsV2.brand500,
  },
  wide: { flex: 1 },
  narrow: { flex: 0.5 },
  centred: { textAlign: 'center' },
  right: { textAlign: 'right' },
  failed: { fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.error },
});
