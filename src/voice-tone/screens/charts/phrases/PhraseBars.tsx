import { DateTime } from 'luxon';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_MINUTE_MS, range } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { Phrase } from '../../../data/records';
import type { EmotionType } from '../PETabs';
import { SCROLL_VIEW_PADDING_PX, type TimeScale } from '../zoom/scrolling';
import { barHeight, CHART_HEIGHT_PX, TIMES_HEIGHT } from './measures';
import { endOf } from './phrases';

const THINNEST_BAR = 2;

interface StretchProps {
  x: TimeScale;
  /** The beginning of the part that is drawn. */
  from: number;
  to: number;
}

interface PhraseBarsProps extends StretchProps {
  phrases: readonly Phrase[];
  selectedPETab: EmotionType;
  selectedBar: Phrase | undefined;
}

function placeOf({ startTimeMillis, durationMillis }: Phrase, x: TimeScale) {
  const left = x(startTimeMillis);
  const width = x(startTimeMillis + durationMillis) - left;
  return { left: left + SCROLL_VIEW_PADDING_PX, width: Math.max(THINNEST_BAR, width - 1) };
}

/**
 * The bars of the chart. Only the visible part is drawn, because a whole hour's bars would take
 * seconds.
 */
export function PhraseBars({ selectedBar, ...props }: PhraseBarsProps) {
  return (
    <>
      {selectedBar && <View style={[styles.selected, placeOf(selectedBar, props.x)]} />}
      <Times x={props.x} from={props.from} to={props.to} />
      <Bars {...props} />
    </>
  );
}

const Bars = memo(function Bars({
  phrases,
  selectedPETab,
  x,
  from,
  to,
}: Omit<PhraseBarsProps, 'selectedBar'>) {
  const drawn = useMemo(() => {
    const [first, last] = [x.invert(from), x.invert(to)];
    return phrases.filter((phrase) => endOf(phrase) >= first && phrase.startTimeMillis <= last);
  }, [phrases, x, from, to]);

  return drawn.map((phrase) => (
    <View
      key={`${phrase.audioId} ${phrase.id}`}
      testID="phrase-bar"
      style={[
        styles.bar,
        placeOf(phrase, x),
        { height: barHeight(phrase, selectedPETab), backgroundColor: phrase.color },
      ]}
    />
  ));
});

/** The times below the chart, one for each full minute. */
const Times = memo(function Times({ x, from, to }: StretchProps) {
  const [first, last] = [from, to].map((place) => Math.ceil(x.invert(place) / ONE_MINUTE_MS));
  return range(first ?? 0, last ?? 0).map((minute) => (
    <View
      key={minute}
      style={[styles.time, { left: x(minute * ONE_MINUTE_MS) + SCROLL_VIEW_PADDING_PX }]}
    >
      <RivuzeText allowFontScaling={false} style={styles.timeText}>
        {DateTime.fromMillis(minute * ONE_MINUTE_MS).toFormat('h:mm')}
      </RivuzeText>
    </View>
  ));
});

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    borderTopLeftRadius: rivuzeSpacing.micro,
    borderTopRightRadius: rivuzeSpacing.micro,
  },
  selected: {
    position: 'absolute',
    top: TIMES_HEIGHT,
    bottom: 0,
    backgroundColor: rivuzeColorsV2.core400,
  },
  time: {
    position: 'absolute',
    top: 0,
    height: CHART_HEIGHT_PX,
    paddingLeft: rivuzeSpacing.tiny,
    borderLeftWidth: 1,
    borderColor: rivuzeColorsV2.core300,
  },
  timeText: { ...rivuzeFontsV2.graphTiny, color: rivuzeColorsV2.core800 },
});
