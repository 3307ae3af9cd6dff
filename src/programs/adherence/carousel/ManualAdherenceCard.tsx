import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { rivuzeSpacing } from '#ui/tokens';

import { AdherencePromptButton } from '../AdherencePromptButton';
import { useAnswers } from '../useAnswers';
import type { AdherenceCardProps } from './AutoAdherenceCard';
import { ReminderCard } from './ReminderCard';
import { useToday } from './useToday';

/** Asks for today's answer. Afterwards the program's page, to which the card leads, can change it. */
export function ManualAdherenceCard({ alwaysShowCard, ...program }: AdherenceCardProps) {
  const { day, isReminderPending } = useToday(program);
  const [sending, answerDay] = useAnswers(program.userExperimentWrapper);
  const isOpen = day?.outcome.outcomeState === 'NO_DATA';
  if (!alwaysShowCard && (isReminderPending || !isOpen)) return null;

  const answer = (value: 'YES' | 'NO') => (
    <AdherencePromptButton
      value={value}
      size="small"
      sending={day && sending.get(day.dayId)}
      onPress={() => day && void answerDay(day.dayId, value === 'YES')}
    />
  );
  return (
    <ReminderCard
      program={program}
      testID="ManualAdherenceCard"
      text={day && !isOpen ? getString('ridez_adherence_reminder_manual') : undefined}
    >
      {isOpen && (
        <View style={styles.answers}>
          {answer('YES')}
          {answer('NO')}
        </View>
      )}
    </ReminderCard>
  );
}

const styles = StyleSheet.create({ answers: { flexDirection: 'row', gap: rivuzeSpacing.small } });
