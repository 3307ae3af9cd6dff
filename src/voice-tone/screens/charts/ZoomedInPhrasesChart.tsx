import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

import type { Phrase } from '../../data/records';
import { VbmChartCaret } from '../../pictures';
import { CHART_HEIGHT_PX } from './phrases/measures';
import { ScrollingPhrases, type ScrollingPhrasesProps } from './phrases/ScrollingPhrases';
import { PhraseTooltip } from './tooltip/PhraseTooltip';
import { SCROLL_VIEW_PADDING_PX } from './zoom/scrolling';

/** The middle of the caret. Its picture is twice as wide. */
const CARET_MIDDLE = 20;
/** The height from the chart to the tooltip, with the caret and the line below it. */
const CARET_HEIGHT = 28;

/** A chart with phrases to scroll through, and details of the one above the caret. */
export function ZoomedInPhrasesChart(props: ScrollingPhrasesProps) {
  const window = useSafeWindowDimensions();
  const [width, setWidth] = useState(Math.min(window.width, 2 * SCROLL_VIEW_PADDING_PX));
  const [centerPhrase, setCenterPhrase] = useState<Phrase>();

  return (
    <View
      style={styles.chart}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}
    >
      <ScrollingPhrases
        {...props}
        visibleWidth={width}
        selectedBar={centerPhrase}
        onPhraseInCenterChange={setCenterPhrase}
      />
      <VbmChartCaret style={[styles.caret, { left: width / 2 - CARET_MIDDLE }]} />
      <View style={styles.tooltip}>
        <PhraseTooltip phrase={centerPhrase} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // In a wider chart, the first phrase couldn't be scrolled above the caret.
  chart: { width: '100%', maxWidth: 2 * SCROLL_VIEW_PADDING_PX, alignSelf: 'center' },
  caret: { position: 'absolute', top: CHART_HEIGHT_PX, zIndex: 5 },
  tooltip: { marginTop: CARET_HEIGHT, marginBottom: rivuzeSpacing.base, marginHorizontal: '3%' },
});
