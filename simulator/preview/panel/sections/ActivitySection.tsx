import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Section } from '../controls';

const WELL = 'well';
const WITHOUT_STEPS = 'without steps';

const { activityChannels: channels } = simulatedPhone;
const { setSummaryTrouble, summaryTroubleOf, summaryTroubles } = simulatedHealthData;

function chooseTrouble(chosen: string) {
  if (chosen === WITHOUT_STEPS) setSummaryTrouble({ without: ['steps'] });
  else setSummaryTrouble(summaryTroubles.find((trouble) => trouble === chosen));
}

export function ActivitySection() {
  const trouble = summaryTroubleOf();
  const status = typeof trouble === 'object' ? WITHOUT_STEPS : trouble;
  const answers = [channels.ageAnswers().at(-1), channels.storedBandAnswers().at(-1)];

  return (
    <Section title="Activity" status={status}>
      <Choice
        label="Summaries"
        options={[WELL, WITHOUT_STEPS, ...summaryTroubles]}
        value={status ?? WELL}
        onChange={chooseTrouble}
      />
      <Actions>
        <Action label="Announce a run" onPress={() => channels.announceWorkout()} />
        <Action
          label="Make it a hike"
          onPress={() => channels.changeWorkout({ sessionSubtype: 'Hiking' })}
        />
        <Action label="Ask for a refresh" onPress={() => channels.askToRefreshSummaries()} />
        <Action label="Ask for the age" onPress={channels.askForAge} />
        <Action label="Ask for the band" onPress={channels.askForStoredBand} />
      </Actions>
      <Lines
        lines={answers.filter(Boolean).map((answer) => JSON.stringify(answer))}
        whenEmpty="The application hasn't answered the native side yet."
      />
    </Section>
  );
}
