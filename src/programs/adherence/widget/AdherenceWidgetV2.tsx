import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import {
  getString,
  isAutomatic,
  useClock,
  type AdherenceDay,
  type AdherenceRecord,
  type ProgramComponents,
  type UserExperimentWrapper,
} from '#programs/base';
import {
  countSegmentDays,
  findAdherenceDay,
  getAdherenceActionText,
  getAllAdherenceDays,
  isMultiSegmentAdherence,
} from '#programs/data';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { useAnswers, useObstacle } from '../useAnswers';
import { AdherenceWeek } from '../week/AdherenceWeek';
import { AdherenceWeekToggle } from '../week/AdherenceWeekToggle';
import { findNewestDay, getCurrentStreakLength, getStreakData } from '../week/streaks';
import { ADHERENCE_PROMPT_HEIGHT, AdherencePrompt } from './AdherencePrompt';
import { AdherenceStreak } from './AdherenceStreak';

export interface AdherenceWidgetProps {
  userExperimentWrapper: UserExperimentWrapper;
  /** A program's components, or the matching part of its detail page. */
  catalogExperiment: Pick<ProgramComponents, 'collectionType' | 'adherencePrompt'> &
    Partial<Pick<ProgramComponents, 'dailyMediaAssets' | 'segmentMediaAssets'>>;
  /** The time that counts as now. By default, the widget follows the clock, even past midnight. */
  todayDate?: DateTime;
  /**
   * The index of the week to show, from 0. By default it's today's week, and after the program's
   * end the last one.
   */
  activeWeekIndex?: number;
  /** Whether to show the buttons for other weeks. */
  renderWeekPickerOnTop?: boolean;
  renderHintOnBottom?: boolean;
  isHintVisible?: boolean;
  /**
   * Whether to show the days' values. By default, they show unless the days are answered with yes
   * or no.
   */
  isAdherenceValueVisible?: boolean;
  isAdherenceStreakVisible?: boolean;
  isAdherenceStreakCompact?: boolean;
  isAdherenceProgressVisible?: boolean;
  /** Whether all answers are locked. */
  isReadyOnly?: boolean;
  /** An open day to ask about instead of today. */
  askedDay?: AdherenceDay;
  /** Called when the person leaves the question for another time. */
  onPutOff?: () => void;
  adherencePromptPadding?: number;
  isAdherencePromptDismissLinkVisible?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  weekToggleStyle?: StyleProp<ViewStyle>;
}

const DAYS_IN_WEEK = 7;

/** Properties for content under the question. The second one keeps a browser's keyboard out. */
const OUT_OF_REACH = { 'aria-hidden': true, inert: true };

/** Says "2 of 3 days done" for the part of the program that contains the day. */
function describeProgress({ segments }: AdherenceRecord, dayId: string): string {
  const segment = segments.find(({ days }) => days.some((day) => day.dayId === dayId));
  if (!segment) return '';
  const { count, total } = countSegmentDays(segment);
  return getString('ridez_results_adherence_summary', { count, total });
}

/** Shows a program's days, week by week, with today's question. */
export function AdherenceWidgetV2(props: AdherenceWidgetProps) {
  const { userExperimentWrapper: wrapper, renderWeekPickerOnTop, isReadyOnly = false } = props;
  const { collectionType, adherencePrompt, ...media } = props.catalogExperiment;
  const { adherence, userExperimentInstance } = wrapper;
  const days = adherence ? getAllAdherenceDays(adherence) : [];

  const clock = useClock(() =>
    days.flatMap((day) => [Date.parse(day.startTime), Date.parse(day.endTime)]),
  );
  const todayDate = props.todayDate ?? DateTime.fromMillis(clock);
  const now = todayDate.toMillis();

  const [chosenWeek, setChosenWeek] = useState(props.activeWeekIndex);
  /** The ids of days whose question was closed. */
  const [dismissed, setDismissed] = useState<readonly (string | undefined)[]>([]);
  const [sending, answerDay] = useAnswers(wrapper);
  const obstacle = useObstacle();

  const weeks = Math.ceil(days.length / DAYS_IN_WEEK);
  const newestWeek = Math.floor(Math.max(0, findNewestDay(days, now)) / DAYS_IN_WEEK);
  const week = Math.min(chosenWeek ?? newestWeek, weeks - 1);
  const [from, until] = [week * DAYS_IN_WEEK, (week + 1) * DAYS_IN_WEEK];
  const [firstDay] = days.slice(from);
  if (!adherence || !firstDay) return null;

  const isAutomated = isAutomatic(props.catalogExperiment);
  const today = findAdherenceDay(wrapper, now);
  const isOpen = today?.outcome.outcomeState === 'NO_DATA';
  const asked = props.askedDay ?? (isOpen ? today : undefined);
  const isPromptVisible =
    asked !== undefined && !isAutomated && !isReadyOnly && !dismissed.includes(asked.dayId);

  /**
   * Closes the question. Today's isn't asked right after another day's, as both would look the
   * same.
   */
  function leaveQuestion({ dayId }: AdherenceDay) {
    if (dayId === today?.dayId) return;
    setDismissed((ids) => [...ids, today?.dayId]);
    setChosenWeek(Math.floor(days.findIndex((day) => day.dayId === dayId) / DAYS_IN_WEEK));
  }

  const streakData = getStreakData(days);
  const [playlist] = media.dailyMediaAssets ?? media.segmentMediaAssets ?? [];
  const hint = props.isHintVisible !== false && !isReadyOnly && (
    <RivuzeText style={[styles.hint, props.renderHintOnBottom && styles.centred]}>
      {(!isAutomated && obstacle) ||
        (today && !isOpen && !isAutomated
          ? getString('ridez_adherence_reminder_manual')
          : getAdherenceActionText(collectionType, playlist?.assets[0]?.type))}
    </RivuzeText>
  );
  const toggle = (
    <AdherenceWeekToggle
      weekNumber={week + 1}
      weekDescription={String(weeks)}
      onPressPrevWeek={() => setChosenWeek(week - 1)}
      onPressNextWeek={() => setChosenWeek(week + 1)}
      isPrevWeekButtonDisabled={week === 0}
      isNextWeekButtonDisabled={week === weeks - 1}
      containerStyle={props.weekToggleStyle}
    />
  );

  return (
    <View
      testID="AdherenceWidget"
      style={[styles.widget, isPromptVisible && styles.asking, props.containerStyle]}
    >
      {isPromptVisible && (
        <AdherencePrompt
          question={adherencePrompt}
          sending={sending.get(asked.dayId)}
          onAnswer={(isAdhered) => {
            leaveQuestion(asked);
            void answerDay(asked.dayId, isAdhered);
          }}
          onDismiss={() => {
            leaveQuestion(asked);
            setDismissed((ids) => [...ids, asked.dayId]);
            props.onPutOff?.();
          }}
          adherencePromptPadding={props.adherencePromptPadding}
          isDismissLinkVisible={props.isAdherencePromptDismissLinkVisible}
        />
      )}
      <View
        {...(isPromptVisible && OUT_OF_REACH)}
        style={[styles.content, isPromptVisible && styles.unseen]}
      >
        {!props.renderHintOnBottom && hint}
        {renderWeekPickerOnTop === true && toggle}
        <AdherenceWeek
          days={days.slice(from, until)}
          streakData={streakData.slice(from, until)}
          todayDate={todayDate}
          experimentStartOnDayIndex={
            DateTime.fromMillis(userExperimentInstance.startTime, {
              zone: userExperimentInstance.userTimeZone,
            }).weekday - 1
          }
          onPressAdherenceButton={answerDay}
          sending={sending}
          isAutomatedAdherence={isAutomated}
          isAdherenceValueVisible={props.isAdherenceValueVisible ?? collectionType !== 'BOOLEAN'}
          isReadyOnly={isReadyOnly}
        />
        {props.isAdherenceStreakVisible !== false && (
          <AdherenceStreak
            count={getCurrentStreakLength(days, streakData, now)}
            isCompact={props.isAdherenceStreakCompact}
          />
        )}
        {props.isAdherenceProgressVisible !== false && isMultiSegmentAdherence(adherence) && (
          <RivuzeText style={styles.progress}>
            {describeProgress(adherence, firstDay.dayId)}
          </RivuzeText>
        )}
        {renderWeekPickerOnTop === false && toggle}
        {props.renderHintOnBottom && hint}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { marginHorizontal: rivuzeSpacing.outsideGutter },
  asking: { minHeight: ADHERENCE_PROMPT_HEIGHT },
  content: { gap: rivuzeSpacing.base },
  unseen: { opacity: 0 },
  hint: {
    ...rivuzeFontsV2.small,
    fontFamily: fontsV2.orlen.italic,
    color: rivuzeColorsV2.secondaryText,
  },
  centred: { textAlign: 'center' },
  progress: {
    ...rivuzeFontsV2.capsSmall,
    color: rivuzeColorsV2.secondaryText,
    textAlign: 'center',
  },
});
