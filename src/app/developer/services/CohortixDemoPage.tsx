/*
 * Looks up the treatment for each name typed in and lists the answers. The names are split at
 * spaces and looked up side by side, each filling in its own line.
 */
import { useState } from 'react';

import { RivuzeCohortix } from '#platform/configuration';
import { RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { runUnawaited } from '../../runUnawaited';
import { DeveloperPage } from '../parts/DeveloperPage';

export default function CohortixDemoPage() {
  const [names, setNames] = useState('');
  const [treatments, setTreatments] = useState<ReadonlyMap<string, string>>(new Map());

  function lookUp(name: string) {
    // Builds on the latest map instead of the one from this render, so that answers arriving close
    // together don't overwrite one another. The copy is what makes React draw again.
    const show = (treatment: string) => setTreatments((all) => new Map(all).set(name, treatment));
    // Stands until the answer arrives, and stays if the lookup fails.
    show('Invalid');
    runUnawaited('Looking up a treatment', async () =>
      show(await RivuzeCohortix.getTreatmentAndRecordTrigger(name)),
    );
  }

  return (
    <DeveloperPage title="Cohortix">
      <RivuzeDeveloperTextField
        multiline
        label="Cohortix names"
        placeholder="Type in your Cohortix names padded with space here"
        value={names}
        onChangeText={setNames}
      />
      <RivuzePrimaryButton
        title="Get Treatments"
        testID="GetTreatmentBtn"
        onPress={() => names.split(' ').forEach(lookUp)}
      />
      {[...treatments].map(([name, treatment]) => (
        <RivuzeText key={name} style={rivuzeFontsV2.small}>
          {name} - {treatment}
        </RivuzeText>
      ))}
    </DeveloperPage>
  );
}
