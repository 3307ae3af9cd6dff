import { Info } from 'luxon';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useStoreSelector } from '#core/store';
import { range } from '#platform/utilities';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { IcoDoneWhite } from '#ui/icons';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  subjectColors,
} from '#ui/tokens';

import { combineAdherenceDates, TIMES_PER_WEEK } from '../../assessments/correctives';
import { sessionDataActions } from '../../assessments/history';
import {
  countDatesWithinThisMonth,
  filterDatesThisWeek,
  momentNow,
  momentToDate,
} from '../../base/dates';
import { showFailureToast } from '../../base/toasts';
import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

interface DayProps {
  day: string;
  /** The day's index in the week, with 0 for Monday. */
  place: number;
  /** Whether the person has exercised here on this day. That can't be undone. */
  isPlayed: boolean;
  isMarked: boolean;
}

/** A day of the week. Today and earlier days can be marked by hand. */
function Day({ day, place, isPlayed, isMarked }: DayProps) {
  const [isChanging, setIsChanging] = useState(false);
  const sessions = useStoreSelector(
    ({ braskDomain }) => braskDomain?.recommendations.manualAdherenceSessions,
  );
  const name = Info.weekdays('long')[place] ?? '';
  const isDone = isPlayed || isMarked;
  const isAhead = day > momentToDate(momentNow());

  async function unmark(): Promise<boolean> {
    const ofDay = sessions?.filter(({ dayString }) => dayString === day) ?? [];
    const answers = await Promise.all(ofDay.map(sessionDataActions.removeManualAdherenceSession));
    return answers.every(Boolean);
  }

  async function change() {
    setIsChanging(true);
    try {
      if (!isMarked) await sessionDataActions.setManualAdherence(day);
      else if (!(await unmark())) await showFailureToast('progress_change_failed');
    } catch (error) {
      await showFailureToast('progress_change_failed', error);
    } finally {
      setIsChanging(false);
    }
  }

  const markLabel = getString(isMarked ? 'progress_unmark_day' : 'progress_mark_day', {
    day: name,
  });

  return (
    <Pressable
      role={isPlayed || isAhead ? undefined : 'button'}
      aria-label={isPlayed ? getString('progress_done_day', { day: name }) : markLabel}
      aria-hidden={isAhead}
      disabled={isPlayed || isAhead || isChanging}
      onPress={() => void change()}
      style={({ pressed }) => [styles.day, (pressed || isChanging) && styles.pressed]}
    >
      <RivuzeText maxFontSizeMultiplier={1} style={styles.letter}>
        {Info.weekdays('narrow')[place]}
      </RivuzeText>
      <View style={[styles.circle, isAhead && styles.ahead, isDone && styles.done]}>
        {isDone && <IcoDoneWhite width={CHECK_SIZE} height={CHECK_SIZE} />}
      </View>
    </Pressable>
  );
}

function Week() {
  const known = useStoreSelector(({ braskDomain }) => braskDomain?.recommendations);
  const { correctiveSessionDates, manualAdherenceDates, workoutSessionDates } = known ?? {};
  const played = combineAdherenceDates(correctiveSessionDates, workoutSessionDates);
  const all = combineAdherenceDates(played, manualAdherenceDates);
  const monday = momentNow().startOf('week');

  return (
    <>
      <View style={styles.figures}>
        <RivuzeText style={styles.count}>
          {getString('progress_text', {
            done: filterDatesThisWeek(all).length,
            goal: TIMES_PER_WEEK,
          })}
        </RivuzeText>
        <RivuzeText style={styles.month}>
          {getString('progress_this_month', { count: countDatesWithinThisMonth(all) })}
        </RivuzeText>
      </View>
      <View style={styles.week}>
        {range(0, 7).map((place) => {
          const day = momentToDate(monday.plus({ days: place }));
          return (
            <Day
              key={day}
              day={day}
              place={place}
              isPlayed={played.includes(day)}
              isMarked={manualAdherenceDates?.includes(day) ?? false}
            />
          );
        })}
      </View>
    </>
  );
}

/** Shows on which days of this week the person has exercised. The page reports a failed load. */
export function BraskProgressWidget() {
  const isKnown = useStoreSelector(
    ({ braskDomain }) => braskDomain?.recommendations.correctiveSessionDates !== undefined,
  );

  return (
    <View>
      <RivuzeSectionHeaderEmphasized title={getString('progress_title')} />
      <View style={styles.section}>
        {isKnown ? (
          <Week />
        ) : (
          <RivuzeFixedSkeletonLoading loading lines={2} width="100%" height={rivuzeSpacing.large} />
        )}
      </View>
    </View>
  );
}

const CIRCLE_SIZE = 28;
const CHECK_SIZE = 16;

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.small, padding: rivuzeSpacing.outsideGutter },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    gap: rivuzeSpacing.small,
  },
  count: { ...rivuzeFontsV2.h4, flexGrow: 1, color: rivuzeColorsV2.brandText },
  month: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  week: { flexDirection: 'row', justifyContent: 'space-between' },
  day: { flex: 1, alignItems: 'center', gap: rivuzeSpacing.tiny, minHeight: minTouchSize },
  pressed: { opacity: disabledOpacity },
  letter: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.secondaryText },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderWidth: 2,
    borderRadius: CIRCLE_SIZE / 2,
    borderColor: rivuzeColorsV2.core600,
  },
  ahead: { borderColor: rivuzeColorsV2.core300 },
  done: { borderColor: subjectColors.movement, backgroundColor: subjectColors.movement },
});
