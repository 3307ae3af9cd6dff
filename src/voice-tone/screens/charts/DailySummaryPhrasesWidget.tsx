import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimeWindow } from '#platform/relative-time';
import { RivuzeColumnLayout } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

import type { Phrase, VbmSession } from '../../data/records';
import { vbmDomainLogEvent } from '../../features';
import { ToneListHeaderView } from '../../parts';
import { vbmL10n } from '../../strings';
import { DayPhrases } from './DayPhrases';
import { type EmotionType, PETabs } from './PETabs';
import {
  calculatePhraseCenterPointMillis,
  findClosestPhrase,
  getSegmentPhrasesForDay,
  getSessionPhrasesForDay,
} from './phrases/phrases';
import type { ScrollEventValues } from './zoom/scrolling';
import {
  getPhrasesInView,
  getZoomedInChartWindow,
  getZoomedInPhrasesWithinWindow,
} from './zoom/zoomedInWindow';
import { ZoomToggleButton } from './zoom/ZoomToggleButton';
import { ZoomedInPhrasesChart } from './ZoomedInPhrasesChart';

interface DailySummaryPhrasesWidgetProps {
  sessions: readonly VbmSession[];
  isToday: boolean;
  dayTimeWindow: TimeWindow;
}

/**
 * The zoom to an hour around a time. Undefined after a change of the day, or when that has no
 * phrases any more.
 */
function useZoom(segments: readonly Phrase[], day: TimeWindow) {
  const [time, setTime] = useState<number>();
  /** The part of the chart that is visible. */
  const [view, setView] = useState<ScrollEventValues>();
  const [shownDay, setShownDay] = useState(day);

  function zoomTo(newTime: number | undefined) {
    setTime(newTime);
    setView(undefined);
  }

  if (!day.equals(shownDay)) {
    setShownDay(day);
    zoomTo(undefined);
  }

  const zoom = useMemo(() => {
    if (time === undefined || segments.length === 0) return undefined;
    const window = getZoomedInChartWindow(segments, time);
    return { time, ...window, phrases: getZoomedInPhrasesWithinWindow(segments, window) };
  }, [segments, time]);

  return { zoom, view, setView, zoomTo };
}

/** A chart with a day's conversations, which can zoom in to the phrases of one hour. */
export function DailySummaryPhrasesWidget({
  sessions,
  isToday,
  dayTimeWindow,
}: DailySummaryPhrasesWidgetProps) {
  const [selectedPETab, setSelectedPETab] = useState<EmotionType>('positivity');
  const conversations = useMemo(
    () => getSessionPhrasesForDay(sessions, dayTimeWindow),
    [sessions, dayTimeWindow],
  );
  const segments = useMemo(
    () => getSegmentPhrasesForDay(sessions, dayTimeWindow),
    [sessions, dayTimeWindow],
  );
  const { zoom, view, setView, zoomTo } = useZoom(segments, dayTimeWindow);

  function zoomToPhrase(phrase: Phrase | undefined) {
    zoomTo(phrase && calculatePhraseCenterPointMillis(phrase));
    void vbmDomainLogEvent({
      name: phrase ? 'vbm_phrases_zoom_in' : 'vbm_phrases_zoom_out',
      attributes: {},
      metrics: {},
    });
  }

  // Zooms to the last phrase of today, or to the first of another day.
  const toggleZoom = () => zoomToPhrase(zoom ? undefined : segments.at(isToday ? -1 : 0));

  const shown = view
    ? getPhrasesInView(segments, view.scrollViewStartTime, view.scrollViewEndTime)
    : (zoom?.phrases ?? segments);

  return (
    <View>
      <ToneListHeaderView
        title={vbmL10n.getString('vbm_session_details_phrases')}
        value={shown.length}
      />
      <RivuzeColumnLayout columnConfig="5-1-Col" rowStyleOverride={styles.row}>
        <PETabs selectedPETab={selectedPETab} onPETabSelect={setSelectedPETab} />
        <View style={styles.zoom}>
          <ZoomToggleButton
            zoomType={zoom ? 'zoomed_in' : 'zoomed_out'}
            disabled={segments.length === 0}
            onPress={toggleZoom}
          />
        </View>
      </RivuzeColumnLayout>
      {zoom ? (
        <ZoomedInPhrasesChart
          phrases={zoom.phrases}
          selectedPETab={selectedPETab}
          initialScrollPosition={zoom.initialPosition}
          zoomPressTimeMillis={zoom.time}
          chartStartTimeMillis={zoom.startTimeMillis}
          chartDurationMillis={zoom.durationMillis}
          onChartScrollEnd={setView}
        />
      ) : (
        <DayPhrases
          phrases={conversations}
          selectedPETab={selectedPETab}
          day={dayTimeWindow}
          onPressTime={(time) => zoomToPhrase(findClosestPhrase(segments, time))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    marginTop: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.base,
  },
  zoom: { alignItems: 'flex-end' },
});
