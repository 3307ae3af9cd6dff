/*
 * Opens a sample workout and, when it is completed, opens the next one until the chosen number is
 * reached. There is no loop: `run` hands callbacks to the workout page, and the one for completion
 * calls `run` again with the next number. Each outcome is added to the lines below the buttons.
 */
import { useState } from 'react';

import { loadForDev } from '#camera-workouts/content';
import { navigate } from '#core/navigation';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { DeveloperRows } from './rows/DeveloperRows';
import { PickerRow } from './rows/PickerRow';
import { useLines } from './rows/useLines';

const RUNS = [1, 2, 3, 5, 10, 20];
const SAMPLES = {
  'Full body basics': 'mockCatalogWorkoutJS',
  'Weekly check-in': 'mockCheckInCatalog',
} as const;
/**
 * Limits samples to the titles above, so each one leads to a name that `run` can look up in the
 * loaded content.
 */
type Sample = keyof typeof SAMPLES;

/** Runs a sample several times in a row. If the tester leaves one, the series ends. */
export default function WaiAutomation() {
  const [runs, setRuns] = useState(1);
  const { lines, add, tell } = useLines();

  // The whole series uses the `runs` of the render in which its button was pressed, so a later
  // choice in the picker affects only the next series.
  async function run(sample: Sample, number: number): Promise<void> {
    const { [SAMPLES[sample]]: contentMetadata } = await loadForDev();
    navigate('AiwIngressPage', {
      contentMetadata,
      contentId: `automation-${number}`,
      onWorkoutCompleted({ startTime, endTime, instanceMetadata }) {
        const seconds = Math.round(endTime.diff(startTime).as('seconds'));
        const session = instanceMetadata.ACTIVITY_SESSION_ID ?? 'none';
        add(`${sample} ${number}: completed in ${seconds} s, session ${session}`);
        // Numbers start at 1. With `runs` at 3, completing 1 and 2 opens another, and completing 3
        // ends the series because 3 < 3 is false.
        if (number < runs) void run(sample, number + 1);
      },
      onWorkoutCanceled: () => add(`${sample} ${number}: left`),
    });
  }

  return (
    <RivuzeDeveloperPage title="Test runs">
      <DeveloperRows>
        <PickerRow label="Workouts in a row" value={runs} values={RUNS} onChoose={setRuns} />
      </DeveloperRows>
      {(['Full body basics', 'Weekly check-in'] as const).map((sample) => (
        <RivuzePrimaryButton
          key={sample}
          title={sample}
          onPress={() => void tell(`${sample} begins`, () => run(sample, 1))}
        />
      ))}
      <RivuzeText selectable>{lines.join('\n')}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
