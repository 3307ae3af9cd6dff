/*
 * Shows a time window with arrows to its neighbours, and swaps the title for a row of
 * granularities when it is pressed. The window belongs to the page: a press only hands a new one
 * to `onTimeWindowChanged`, and the picker changes when the page passes it back. The one state
 * kept here is whether the user is choosing. Arrows and choices also send an analytics event
 * before the page hears of them.
 */
import { DateTime } from 'luxon';
import { useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';

import {
  createTimeWindow,
  RivuzeTimeGranularityToDurationUnit,
  type TimeWindow,
} from '#platform/relative-time';
import {
  RivuzeFilterButton,
  RivuzeSmallImageButton,
  RivuzeTextSegmentedControl,
} from '#ui/buttons';
import { backArrow, forwardArrow } from '#ui/icons';
import { LiveRegion, moveAccessibilityFocus } from '#ui/text';
import { minTouchSize, rivuzeSpacing, selectForMireoLite } from '#ui/tokens';

import { getString } from '../strings';
import { getTimeGranularityLabel } from './getTimeGranularityLabel';
import { getTimeWindowTitle, type TitleOverride } from './getTimeWindowTitle';
import { shiftTimeWindow } from './shiftTimeWindow';
import {
  sendTimeWindowGranularityEvent,
  sendTimeWindowNextEvent,
  sendTimeWindowPreviousEvent,
} from './timeWindowEvents';

export const filterButtonID = 'time-window-filter';
export const nextButtonID = 'next-date';

/**
 * Pages name their options by the keys; windows and events use the values.
 */
const GRANULARITIES = { Day: 'D', Week: 'W', Month: 'M', Year: 'Y' } as const;

export type TimeWindowOption = keyof typeof GRANULARITIES;

/**
 * Year is left out, so a page that wants it has to pass its own options.
 */
const USUAL_OPTIONS: readonly TimeWindowOption[] = ['Day', 'Week', 'Month'];

/** Whether the period after a window may be shown, for each kind of range. */
const RANGES = { standard: ({ endTime }: TimeWindow) => endTime < DateTime.now() };

/**
 * Keeps the screen reader's focus when the title is replaced by the options, and when it comes
 * back.
 */
function useFocusThatFollows(isChoosing: boolean) {
  // The title button and the segmented control share this ref, so it points at whichever of them
  // is on screen.
  const control = useRef<ViewInstance>(null);
  const wasChoosing = useRef(isChoosing);

  // By the time a layout effect runs, React has attached the ref to the new control, so the focus
  // goes there and not to the one that was removed.
  useLayoutEffect(() => {
    // On the first run both values are equal, so mounting the picker doesn't pull the focus to it.
    if (wasChoosing.current === isChoosing) return;
    wasChoosing.current = isChoosing;
    moveAccessibilityFocus(control.current);
  }, [isChoosing]);

  return control;
}

interface RivuzeTimeWindowPickerProps {
  timeWindow: TimeWindow;
  onTimeWindowChanged?: (timeWindow: TimeWindow) => void;
  /** The granularities to choose from. By default, these are day, week and month. */
  options?: ReadonlySet<TimeWindowOption>;
  /** The allowed range. "standard" ends with the present period. */
  rangeConfiguration?: { type: keyof typeof RANGES };
  /**
   * An answer of null, undefined or an empty text leaves the usual title in place.
   */
  dateTextOverride?: TitleOverride;
  /** The style of the picker, which has no margins of its own. */
  style?: StyleProp<ViewStyle>;
}

/** Shows the page's period: arrows move through time, and the title changes the granularity. */
export function RivuzeTimeWindowPicker(props: RivuzeTimeWindowPickerProps) {
  const { timeWindow, onTimeWindowChanged, rangeConfiguration, style } = props;
  const { granularity } = timeWindow;
  const unit = RivuzeTimeGranularityToDurationUnit[granularity];
  // The order of the set is the order of the segments, and `choose` uses the same array to turn an
  // index back into a granularity.
  const offered = Array.from(props.options ?? USUAL_OPTIONS, (option) => GRANULARITIES[option]);
  const hasChoice = offered.length > 1;
  const [isChoosing, setIsChoosing] = useState(false);
  const control = useFocusThatFollows(isChoosing);

  // The options close even if the page has no handler, but then no event is sent.
  function choose(index: number) {
    setIsChoosing(false);
    if (!onTimeWindowChanged) return;
    const chosen = offered[index] ?? 'D';
    sendTimeWindowGranularityEvent(chosen);
    // The new window is made without a reference time, so it lies around now and not around the
    // window shown before. From June 7 by day, choosing Week on June 13 leads to the week of June
    // 13.
    onTimeWindowChanged(createTimeWindow(chosen));
  }

  // There is no lower limit: the back arrow can be pressed for any window.
  function goBack() {
    sendTimeWindowPreviousEvent(granularity);
    onTimeWindowChanged?.(shiftTimeWindow(timeWindow, -1));
  }

  // This doesn't check the range itself. It relies on the forward arrow being disabled unless the
  // window has ended.
  function goOn() {
    sendTimeWindowNextEvent(granularity);
    onTimeWindowChanged?.(shiftTimeWindow(timeWindow, 1));
  }

  // `hasChoice` is checked here too, because the page may reduce its options to one while they are
  // open; the title then returns.
  if (isChoosing && hasChoice) {
    return (
      <View style={[styles.row, style]}>
        <RivuzeTextSegmentedControl
          ref={control}
          options={offered.map((one) => getTimeGranularityLabel(one))}
          selectedIndex={offered.indexOf(granularity)}
          onOptionIndexSelected={choose}
          lowerBorderRadius={selectForMireoLite(false, true)}
          containerStyle={styles.fill}
        />
      </View>
    );
  }

  return (
    <View style={[styles.row, style]}>
      <LiveRegion aria-live="polite" style={styles.title}>
        <RivuzeFilterButton
          ref={control}
          testID={filterButtonID}
          title={getTimeWindowTitle(timeWindow, props.dateTextOverride)}
          displayCaret={hasChoice}
          disableHighlights={!hasChoice}
          onPress={() => setIsChoosing(hasChoice)}
        />
      </LiveRegion>
      <RivuzeSmallImageButton
        testID="previous-date"
        imageSource={backArrow}
        accessibilityLabel={getString(`previous_${unit}`)}
        onPress={goBack}
      />
      <RivuzeSmallImageButton
        testID={nextButtonID}
        imageSource={forwardArrow}
        accessibilityLabel={getString(`next_${unit}`)}
        disabled={!RANGES[rangeConfiguration?.type ?? 'standard'](timeWindow)}
        onPress={goOn}
        wrapperStyle={styles.next}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: minTouchSize },
  fill: { flex: 1 },
  title: { flex: 1, flexDirection: 'row', marginRight: rivuzeSpacing.small },
  next: { marginLeft: rivuzeSpacing.base },
});
