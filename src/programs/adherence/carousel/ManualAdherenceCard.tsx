import { StyleSheet, View } from 'react-native';

import { isKnownToBeOffline } from '#platform/utilities';
import { getString } from '#programs/base';
import { NO_INTERNET_TOAST_ID, toastApi } from '#ui/toasts';
import { rivuzeSpacing } from '#ui/tokens';

import { AdherencePromptButton } from '../AdherencePromptButton';
import { useAnswers, useObstacle } from '../useAnswers';
import { ReminderCard, type AdherenceCardProps } from './ReminderCard';

/**
 * Whether a banner above the card already says that the phone is offline. A toast would cover it.
 */
const isOfflineTold = async () =>
  toastApi.get().suppressedToastIds.has(NO_INTERNET_TOAST_ID) && (await isKnownToBeOffline());

/** Asks for today's answer. The program's page, to which the card leads, can change it later. */
export function ManualAdherenceCard(props: AdherenceCardProps) {
  const { userExperimentWrapper, day } = props.program;
  const [sending, answerDay] = useAnswers(userExperimentWrapper);
  const obstacle = useObstacle();
  const isOpen = day?.outcome.outcomeState === 'NO_DATA';

  async function send(isAdhered: boolean) {
    if (day && !(await isOfflineTold())) await answerDay(day.dayId, isAdhered);
  }

  const answer = (value: 'YES' | 'NO') => (
    <AdherencePromptButton
      value={value}
      size="small"
      sending={day && sending.get(day.dayId)}
      onPress={() => void send(value === 'YES')}
    />
  );
  return (
    <ReminderCard
      {...props}
      testID="ManualAdherenceCard"
      text={day && (isOpen ? obstacle : getString('ridez_adherence_reminder_manual'))}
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
