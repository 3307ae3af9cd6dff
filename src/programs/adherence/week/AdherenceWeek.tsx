import { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { getString, type AdherenceDay as Day } from '#programs/base';
import { convertAdherenceStateToBoolean } from '#programs/data';
import { inCapitals, platformLocalization } from '#ui/strings';

import type { AnswerDay } from '../useAnswers';
import { AdherenceDay } from './AdherenceDay';
import { getAdherenceValueText } from './getAdherenceValueText';
import type { StreakEntry } from './streaks';

const DAY_NAMES = [
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
  'sunday',
] as const;
const SHORT_NAMES = DAY_NAMES.map((day) =>
  platformLocalization.getString(`rivuze_weekday_abbreviation_${day}`),
);
const NAMES = DAY_NAMES.map((day) => platformLocalization.getString(`rivuze_weekday_${day}`));

interface AdherenceWeekProps {
  /** The week's days, seven at most. */
  days: readonly Day[];
  /** One entry for each of the days. */
  streakData: readonly StreakEntry[];
  todayDate: DateTime;
  /** The weekday on which the program began. All of its weeks begin on it. Monday is 0. */
  experimentStartOnDayIndex: number;
  onPressAdherenceButton: AnswerDay;
  /** The answers that are on their way, by their days. */
  sending: ReadonlyMap<string, boolean>;
  isAutomatedAdherence: boolean;
  isAdherenceValueVisible: boolean;
  isReadyOnly: boolean;
}

const STATES = {
  ADHERED: 'ridez_adherence_accessibility_complete',
  NOT_ADHERED: 'ridez_adherence_accessibility_uncomplete',
  NO_DATA: 'ridez_adherence_accessibility_not_started',
} as const;

const NOT_IN_A_ROW: StreakEntry = { length: 0, goesOn: false };

/** Shows a week's days side by side. Pressing a day changes its answer to the opposite. */
export function AdherenceWeek(props: AdherenceWeekProps) {
  const { todayDate, isAutomatedAdherence, isReadyOnly } = props;

  return (
    <View style={styles.week}>
      {props.days.map(({ dayId, startTime, endTime, outcome }, place) => {
        const isAhead = todayDate < DateTime.fromISO(startTime);
        const isToday = !isAhead && todayDate < DateTime.fromISO(endTime);
        const isAdhered = convertAdherenceStateToBoolean(outcome.outcomeState);
        const weekday = (props.experimentStartOnDayIndex + place) % DAY_NAMES.length;
        const today = isToday ? getString('ridez_adherence_today_label') : undefined;

        return (
          <AdherenceDay
            key={dayId}
            {...{ isAhead, isToday, isAdhered }}
            streakData={props.streakData[place] ?? NOT_IN_A_ROW}
            valueText={
              isAhead ? '' : getAdherenceValueText(outcome.actualValue, outcome.metricUnit)
            }
            isAdherenceValueVisible={props.isAdherenceValueVisible}
            labelText={inCapitals(today ?? SHORT_NAMES[weekday] ?? '')}
            accessibilityLabel={`${today ?? NAMES[weekday] ?? ''} - ${getString(STATES[outcome.outcomeState])}`}
            isDisabled={isReadyOnly || isAutomatedAdherence || isAhead}
            isSending={props.sending.has(dayId)}
            onPress={() => void props.onPressAdherenceButton(dayId, !isAdhered)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ week: { flexDirection: 'row' } });
