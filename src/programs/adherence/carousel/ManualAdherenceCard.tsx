import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { rivuzeSpacing } from '#ui/tokens';

import { AdherencePromptButton } from '../AdherencePromptButton';
import { useAnswers } from '../useAnswers';
import { ReminderCard, type AdherenceCardProps } from './ReminderCard';

/** Asks for today's answer. Afterwards the program's page, to which the card leads, can change it. */
export function ManualAdherenceCard(props: AdherenceCardProps) {
  const { userExperimentWrapper, day } = props.program;
  const [sending, answerDay] = useAnswers(userExperimentWrapper);
  const isOpen = day?.outcome.outcomeState === 'NO_DATA';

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
      {...props}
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
