import { memo, useMemo } from 'react';

import type { TimeWindow } from '#platform/relative-time';
import { RivuzeHeroCard } from '#ui/numbers';

import {
  calculateDateFormatTypeForDescriptorSentence,
  type ExtremeDataPoint,
  shouldShowDailyAggregation,
  type VbmDailyAggregation,
  type VbmDailySummary,
  type VbmSession,
} from '../../../data/records';
import { EventTime, getHistogramData, hasHistogramData } from '../../../parts';
import { vbmL10n } from '../../../strings';
import { EmptyHistoricalToneSummary } from './EmptyHistoricalToneSummary';
import { ToneSummary } from './ToneSummary';

const { getString } = vbmL10n;

const TONE_SUMMARY_CARD_TEST_ID = 'ToneHeroCard';

interface ToneSummarySectionProps {
  data: VbmDailySummary;
  timeWindow: TimeWindow;
  /** The sessions that are shown. */
  sessions: readonly VbmSession[];
}

/** Shows how somebody sounded on that day. */
export const ToneSummarySection = memo(function ToneSummarySection({
  data,
  timeWindow,
  sessions,
}: ToneSummarySectionProps) {
  return (
    <ToneSummaryCard
      timeWindow={timeWindow}
      aggregatedSessions={data.dailyAggregation}
      showAggregatedData={shouldShowDailyAggregation(sessions)}
      isPending={sessions.some(({ status }) => status === 'Pending')}
    />
  );
});

interface ToneSummaryCardProps {
  timeWindow: TimeWindow;
  aggregatedSessions: VbmDailyAggregation;
  /** Whether to show extremes, which need more than one phrase. */
  showAggregatedData: boolean;
  /** Whether a conversation is still being analyzed. */
  isPending: boolean;
}

function ToneSummaryCard({
  timeWindow,
  aggregatedSessions,
  showAggregatedData,
  isPending,
}: ToneSummaryCardProps) {
  const { binMapping, mostPositive, highestEnergy, totalSessionsDurationMillis } =
    aggregatedSessions;
  const histogramData = useMemo(
    () => getHistogramData('WITHOUT_NEUTRAL', binMapping),
    [binMapping],
  );
  const hasData = hasHistogramData(histogramData);
  const dateFormatType = calculateDateFormatTypeForDescriptorSentence(timeWindow.startTime);

  if (dateFormatType === 'historical' && !hasData && !isPending)
    return <EmptyHistoricalToneSummary />;

  const renderTimeOf = (point: ExtremeDataPoint | undefined) => () => (
    <EventTime eventTime={point?.time} hideTime={!showAggregatedData} />
  );
  return (
    <RivuzeHeroCard
      testID={TONE_SUMMARY_CARD_TEST_ID}
      type="tone"
      heroScoreBackgroundStyle="Empty"
      topLockupTitle={getString('vbm_most_positive_header')}
      renderTopLockup={renderTimeOf(mostPositive)}
      disableTopLockupTapping
      bottomLockupTitle={getString('vbm_highest_energy_header')}
      renderBottomLockup={renderTimeOf(highestEnergy)}
      disableBottomLockupTapping
      renderChildComponent={() => (
        <ToneSummary
          histogramData={histogramData}
          dateFormatType={dateFormatType}
          hasData={hasData}
          isPending={isPending}
          totalDurationMillis={totalSessionsDurationMillis}
        />
      )}
    />
  );
}
