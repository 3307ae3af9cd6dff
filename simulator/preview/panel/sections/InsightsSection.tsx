import { simulatedInsights } from '#simulator/cloud';

import { Action, Actions, Choice, Section } from '../controls';

export function InsightsSection() {
  const { weeks, pictureStates } = simulatedInsights;

  return (
    <Section title="Insights">
      <Actions>
        <Action label="Change the sleep insight" onPress={simulatedInsights.changeSleep} />
      </Actions>
      <Choice
        label="Last week"
        options={[...weeks]}
        value={simulatedInsights.week()}
        onChange={(chosen) => simulatedInsights.setWeek(weeks.find((week) => week === chosen))}
      />
      <Choice
        label="Pictures"
        options={[...pictureStates]}
        value={simulatedInsights.pictures()}
        onChange={(chosen) =>
          simulatedInsights.setPictures(pictureStates.find((state) => state === chosen))
        }
      />
    </Section>
  );
}
