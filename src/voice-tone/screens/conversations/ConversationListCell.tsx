/*
 * Draws one conversation as a pressable row, with time, duration and mode on the left and the
 * result on the right. The status and the number of segments decide between three states: still
 * processing, finished without a result, and finished with one. Only the last shows a duration and
 * a real histogram, while the others show a placeholder of the same width. The widths of both
 * columns are derived from the window.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { formatDurationShort } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION, type VbmSession } from '../../data/records';
import {
  adjustForSmallScreens,
  calculateColumns,
  EventTime,
  ToneModeIcon,
  UnlabeledEmotionHistogram,
} from '../../parts';
import { vbmL10n, type VbmStringKey } from '../../strings';
import { HistogramAndDescriptorsContent } from './HistogramAndDescriptorsContent';
import { SessionUploadState } from './SessionUploadState';

const PRESSED_OPACITY = 0.85;

interface ConversationListCellProps {
  item: VbmSession;
  /**
   * The position in the list. It only makes the test IDs distinct, so they move to another
   * conversation when the order changes.
   */
  index: number;
  /** Called for a press, except on a conversation that is still being analyzed. */
  onClickCell?: (session: VbmSession) => void;
  showDataCollectionStatus: boolean;
}

/**
 * Memoized, so a cell renders again only if a prop, the window size or other state it reads
 * changes. This helps only while the caller keeps the same session objects and the same press
 * handler between renders.
 */
export const ConversationListCell = memo(function ConversationListCell({
  item,
  index,
  onClickCell,
  showDataCollectionStatus,
}: ConversationListCellProps) {
  const { width } = useSafeWindowDimensions();
  const { leftMargin, rightMargin, oneColWidth } = calculateColumns(width);
  const timeWidth = oneColWidth + rivuzeSpacing.medium;
  // What remains for the result after the margins and the time column. In a window of 400 points
  // with margins of 16 each and a time column of 88, that is 280. The histogram needs this as a
  // number, so it can't be left to the layout.
  const dataWidth = width - leftMargin - rightMargin - timeWidth;

  const timeSize = adjustForSmallScreens<'base' | 'small'>('base', 'small');

  const testID = `vbm-conversation-list-cell-${index}`;
  const isPending = item.status === 'Pending';
  // A pending conversation never counts as having a result, even if it already has segments. A
  // finished one with no segments has none either, and gets the text for no results.
  const hasResult = !isPending && item.segmentCount > 0;

  // Only a pending conversation or a missing handler disables the row. One that finished without a
  // result can still be pressed.
  return (
    <Pressable
      role="button"
      disabled={isPending || !onClickCell}
      onPress={() => onClickCell?.(item)}
      style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
    >
      <View style={[styles.times, { width: timeWidth }]}>
        <View testID={`${testID}-start-time`}>
          <EventTime eventTime={item.startTime} size={timeSize} />
        </View>
        <RivuzeText testID={`${testID}-duration`} style={styles.small}>
          {hasResult
            ? formatDurationShort(item.durationMillis)
            : vbmL10n.getString('vbm_sessions_cell_empty_duration')}
        </RivuzeText>
        {showDataCollectionStatus && (
          <SessionUploadState sessionId={item.id} style={styles.small} />
        )}
        <ToneModeIcon sessionMode={item.mode} color="core" />
      </View>
      <View style={{ width: dataWidth }}>
        {hasResult && (
          <View testID={`${testID}-content`}>
            <HistogramAndDescriptorsContent item={item} histogramWidth={dataWidth} />
          </View>
        )}
        {!hasResult && (
          <Placeholder
            text={isPending ? 'vbm_sessions_cell_processing' : 'vbm_sessions_cell_no_results'}
            width={dataWidth}
            testID={`${testID}-${isPending ? 'processing' : 'no-results'}`}
          />
        )}
      </View>
    </Pressable>
  );
});

interface PlaceholderProps {
  /**
   * The key of the text, not the text itself, which is looked up when the placeholder is drawn.
   */
  text: VbmStringKey;
  width: number;
  testID: string;
}

/**
 * Draws the histogram with an empty distribution at the full width, so a row without a result
 * keeps a similar shape to the others.
 */
function Placeholder({ text, width, testID }: PlaceholderProps) {
  return (
    <View testID={testID} style={styles.placeholder}>
      <UnlabeledEmotionHistogram
        histogramData={EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION}
        histogramWidth={width}
      />
      <RivuzeText style={styles.small}>{vbmL10n.getString(text)}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.base,
  },
  pressed: { opacity: PRESSED_OPACITY },
  times: { alignItems: 'flex-start', gap: rivuzeSpacing.tiny },
  small: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  placeholder: { gap: rivuzeSpacing.small },
});
