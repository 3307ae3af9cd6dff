import { useState } from 'react';

import { Endpoint, getAlarmEnabledDeviceIdentifiers } from '#bedside/alarms';
import { describeError } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

/** The endpoint of the account's first bedside device. */
export async function requireEndpoint(): Promise<Endpoint> {
  const device = await getAlarmEnabledDeviceIdentifiers();
  if (!device) throw new Error('The account has no bedside device.');
  return Endpoint.of(device);
}

interface QuestionsPageProps {
  title: string;
  /** The questions by the texts of their buttons. */
  questions: Readonly<Record<string, () => Promise<unknown>>>;
}

/** A page with a button for each question. The answer or failure shows below. */
export function QuestionsPage({ title, questions }: QuestionsPageProps) {
  const [answer, setAnswer] = useState('');

  async function ask(name: string, question: () => Promise<unknown>) {
    setAnswer(`${name} …`);
    try {
      setAnswer(`${name}: ${JSON.stringify(await question(), null, 2) ?? 'done'}`);
    } catch (error) {
      setAnswer(`${name}: ${describeError(error)}`);
    }
  }

  return (
    <RivuzeDeveloperPage title={title}>
      {Object.entries(questions).map(([name, question]) => (
        <RivuzeSecondaryButton key={name} title={name} onPress={() => void ask(name, question)} />
      ))}
      <RivuzeText selectable aria-live="polite">
        {answer}
      </RivuzeText>
    </RivuzeDeveloperPage>
  );
}
