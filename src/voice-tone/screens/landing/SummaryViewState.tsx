import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { DeferredTimeRendering } from '#ui/layout';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { isToday, type VbmSession } from '../../data/records';
import { vbmDomainLogEvent, vbmLatencyMetricsRecorder } from '../../features';
import { type CalendarSheet, CalendarView, useCalendarSync } from '../../settings/calendar';
import { vbmL10n } from '../../strings';
import { DailySummaryPhrasesWidget, DayHeroChartContainer } from '../charts';
import { ConversationListAndHeader, useOrderedNotableMoments } from '../conversations';
import { RelatedLabs, VBMEducationCarousel } from '../education';
import { LiveModeBanner } from './sections/LiveModeBanner';
import { FeatureAwareMicStatusBanner } from './sections/MicStatusBanner';
import { FeatureAwareNotableMomentCardCarousel } from './sections/NotableMomentCardCarousel';
import { ScheduleBanner } from './sections/ScheduleBanner';
import { ToneSummarySection } from './sections/ToneSummarySection';
import type { LandingDay } from './useLandingDay';

const { getString } = vbmL10n;
const { clearLatencyStartEvent, startLatencyTimer } = vbmLatencyMetricsRecorder;

const BELOW_FOLD_RENDER_DELAY_MS = 250;
const BELOW_FOLD_GRADUAL_RENDER_DELAY_MS = 200;

const NO_MOMENTS = [] as const;

const DETAILS_TIMERS = [
  'domainPageToConvoDetLoadedWithData',
  'domainPageToConvoDetLoadedWithDataForegroundOnly',
];

/** Whether moments may name calendar events. After a change, the day's moments are loaded again. */
function useMeetingNames(refresh: () => void) {
  const { known, isOn, refresh: askAgain } = useCalendarSync();
  const calendars = isOn ? (known?.excludedIds ?? []).join() : null;
  const last = useRef<string | null>(undefined);

  const onChange = useEffectEvent(refresh);
  useEffect(() => {
    if (!known) return;
    const isNews = last.current !== undefined && last.current !== calendars;
    last.current = calendars;
    if (isNews && calendars !== null) onChange();
  }, [known, calendars]);

  return { isOn, isKnownToBeOff: known !== null && !isOn, askAgain: () => void askAgain() };
}

function DaySkeleton() {
  const bars = { loading: true, showImmediately: true, width: '100%' } as const;
  return (
    <View testID="vbm-landing-page-loading" style={styles.skeleton}>
      <RivuzeFixedSkeletonLoading {...bars} height={rivuzeSpacing.xl} />
      <RivuzeFixedSkeletonLoading
        {...bars}
        lines={4}
        height={rivuzeSpacing.medium}
        lineSpacing={rivuzeSpacing.base}
      />
      <RivuzeFixedSkeletonLoading {...bars} height={4 * rivuzeSpacing.xl} />
    </View>
  );
}

/** Shows how an enrolled person sounded on one day. */
export function SummaryViewState({ day }: { day: LandingDay }) {
  const { data, errorType, timeWindow, sessions } = day;
  const meetings = useMeetingNames(() => void day.refresh());
  const [calendarSheet, setCalendarSheet] = useState<CalendarSheet | null>(null);
  const moments = useOrderedNotableMoments(
    data?.dailyAggregation.notableMoments ?? NO_MOMENTS,
    timeWindow,
    sessions,
  );
  const hasSpeech = sessions.some(({ segmentCount }) => segmentCount > 0);

  function open(session: VbmSession) {
    void vbmDomainLogEvent({ name: 'vbm_home_open_convo', attributes: {}, metrics: {} });
    for (const timer of DETAILS_TIMERS) {
      clearLatencyStartEvent(timer);
      startLatencyTimer(timer);
    }
    navigate('VBMConversationDetailsPage', {
      session,
      showToastOnDeletion: true,
      updateStateWithDeletedSessionIdCallback: day.leaveOut,
    });
  }

  const isMissing = errorType === 'ConnectionError' || errorType === 'GenericError';

  return (
    <>
      {data && <ToneSummarySection data={data} timeWindow={timeWindow} sessions={sessions} />}
      {!data && !isMissing && <DaySkeleton />}
      {isMissing && (
        <RivuzeFullPageErrorMessage
          testID="vbm-landing-page-error"
          networkErrorType={errorType}
          title={getString('tone_landing_generic_error_title')}
          text={getString('tone_landing_generic_error_body')}
          onPressTryAgain={() => void day.refresh()}
        />
      )}
      {/*
       * Only one banner shows at a time. The first stays mounted on every day, because its sheet
       * for the schedule may be open.
       */}
      <ScheduleBanner>
        <FeatureAwareMicStatusBanner>
          <LiveModeBanner />
        </FeatureAwareMicStatusBanner>
      </ScheduleBanner>
      {hasSpeech && <DayHeroChartContainer sessions={sessions} />}
      <DeferredTimeRendering
        delayMs={BELOW_FOLD_RENDER_DELAY_MS}
        gradualDeferringDelayMs={BELOW_FOLD_GRADUAL_RENDER_DELAY_MS}
      >
        {hasSpeech && (
          <View testID="vbm-landing-page-daily-summary-phrases-widget">
            <DailySummaryPhrasesWidget
              sessions={sessions}
              isToday={isToday(timeWindow.startTime)}
              dayTimeWindow={timeWindow}
            />
          </View>
        )}
        {data && (
          <View>
            <FeatureAwareNotableMomentCardCarousel
              testID="notableMomentsCarousel"
              notableMoments={moments}
              showCalendarEvents={meetings.isOn}
            />
            {moments.length > 0 && meetings.isKnownToBeOff && (
              <View style={styles.link}>
                <RivuzeLinkButton
                  size="small"
                  testID="vbm-landing-page-show-events"
                  text={getString('calendar_sync_enable_button')}
                  onPress={() => setCalendarSheet('enable')}
                />
              </View>
            )}
          </View>
        )}
        {data && <ConversationListAndHeader sessions={sessions} onClickCell={open} />}
        {!isMissing && <VBMEducationCarousel testID="VBMEducationCarousel" />}
        {!isMissing && (
          <View testID="vbm-landing-page-related-labs">
            <RelatedLabs embeddedPageName="VBMLandingPage" />
          </View>
        )}
      </DeferredTimeRendering>
      <CalendarView
        sheet={calendarSheet}
        onChangeSheet={setCalendarSheet}
        didEnableCalendarSync={meetings.askAgain}
      />
    </>
  );
}

const styles = StyleSheet.create({
  skeleton: {
    gap: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  link: {
    alignSelf: 'flex-start',
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginVertical: rivuzeSpacing.base,
  },
});
