import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AdherenceWidgetV2, AudioDJBottomSheet, DailyMedia } from '#programs/adherence';
import {
  getString,
  isAutomatic,
  useLabDomain,
  type AdherenceDay,
  type ProgramDetailComponents,
  type UserExperimentWrapper,
} from '#programs/base';
import {
  countDays,
  getAllAdherenceDays,
  getCurrentAdherenceDay,
  isReportRecent,
} from '#programs/data';
import { MediaMetadataText, MusicDJButton } from '#programs/page-parts';
import { formatDay } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { DetailPageMetrics } from '../detailPage';
import { getString as getOwnString } from '../strings';

interface ProgramDaysProps {
  content: ProgramDetailComponents;
  wrapper: UserExperimentWrapper;
  /**
   * Whether the program has ended. The answers are then corrected on the results page, except for
   * the last evening's reminder.
   */
  isOver: boolean;
  /** The day about which a reminder has asked. It may be an earlier one. */
  askedDayId?: string;
  shouldPauseAllMedia: boolean;
}

const DAYS_IN_WEEK = 7;

/** Asks about a day other than today, as the program's own question speaks of today. */
const askAbout = (day: AdherenceDay, zone?: string) =>
  getOwnString('other_day_question', { day: formatDay(DateTime.fromISO(day.startTime, { zone })) });

/** Finds the day in a reminder's link, if it's open and can still be answered. */
const findAskedDay = (
  days: readonly AdherenceDay[],
  askedDayId: string | undefined,
  program: Parameters<typeof isAutomatic>[0],
) =>
  isAutomatic(program)
    ? undefined
    : days.find(({ dayId, outcome }) => dayId === askedDayId && outcome.outcomeState === 'NO_DATA');

/**
 * Gives the program's question and films. If the page itself lacks them, they come from the list of
 * running programs.
 */
function useDailyContent({ content, wrapper }: ProgramDaysProps) {
  const { experimentId } = wrapper.userExperimentInstance;
  const known = useLabDomain((lab) => lab.activeProgramContentIdsToProgramComponents[experimentId]);
  return {
    adherenceCollectionType: content.adherenceCollectionType,
    adherencePrompt: content.adherencePrompt || (known?.adherencePrompt ?? ''),
    dailyMediaAssets: content.dailyMediaAssets ?? known?.dailyMediaAssets,
    segmentMediaAssets: content.segmentMediaAssets ?? known?.segmentMediaAssets,
  };
}

/** Shows today's film or sound, today's question, and how the other days went. */
export function ProgramDays(props: ProgramDaysProps) {
  const { wrapper, isOver, shouldPauseAllMedia } = props;
  const content = useDailyContent(props);
  const [isMusicExplained, setIsMusicExplained] = useState(false);
  const [putOffDayId, setPutOffDayId] = useState<string>();
  const { adherenceCollectionType: collectionType, dailyMediaAssets, segmentMediaAssets } = content;
  const days = wrapper.adherence ? getAllAdherenceDays(wrapper.adherence) : [];
  if (days.length === 0) return null;

  const { expectedEndTime, userTimeZone } = wrapper.userExperimentInstance;
  const openDay = findAskedDay(days, props.askedDayId, { collectionType });
  const askedDay = openDay?.dayId === putOffDayId ? undefined : openDay;
  const canAnswer = !isOver || (openDay && isReportRecent(expectedEndTime));
  // If the catalog has withdrawn the program, the phone may not know its question.
  const isReadOnly = !canAnswer || !content.adherencePrompt;
  const adherencePrompt =
    askedDay && askedDay.dayId !== getCurrentAdherenceDay(wrapper)?.dayId
      ? askAbout(askedDay, userTimeZone)
      : content.adherencePrompt;
  const program = { collectionType, adherencePrompt, dailyMediaAssets, segmentMediaAssets };

  const { count, total } = countDays(wrapper.adherence);
  return (
    <View style={styles.section}>
      {!isOver && collectionType === 'MEDIA' && (
        <>
          <View style={styles.aboveMedia}>
            <MediaMetadataText mediaAsset={(dailyMediaAssets ?? segmentMediaAssets)?.[0]} />
            <MusicDJButton onPress={() => setIsMusicExplained(true)} />
          </View>
          <DailyMedia
            userExperimentWrapper={wrapper}
            catalogExperiment={program}
            requestPauseHook={shouldPauseAllMedia}
            onSelect={(isForToday) =>
              DetailPageMetrics.recordCounter(
                'AdherenceCarousel',
                'MediaCorrectlySelected',
                Number(isForToday),
              )
            }
          />
          <AudioDJBottomSheet
            isVisible={isMusicExplained}
            onDismiss={() => setIsMusicExplained(false)}
          />
        </>
      )}
      <RivuzeText role="heading" aria-level={3} style={styles.question}>
        {isReadOnly || (isOver && !askedDay)
          ? getString('ridez_results_adherence_summary', { count, total })
          : adherencePrompt}
      </RivuzeText>
      <AdherenceWidgetV2
        userExperimentWrapper={wrapper}
        catalogExperiment={program}
        renderWeekPickerOnTop={days.length > DAYS_IN_WEEK || undefined}
        isReadyOnly={isReadOnly}
        askedDay={askedDay}
        onPutOff={() => setPutOffDayId(openDay?.dayId)}
        // The question can be closed, so that yesterday can be corrected before today is over.
        isAdherencePromptDismissLinkVisible
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.base },
  aboveMedia: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  question: {
    ...rivuzeFontsV2.h4,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
  },
});
