/*
 * Shows the end of the phone's log with a count of errors, and can clear it.
 */
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Lines, Section } from '../controls';

const SHOWN_LINES = 100;

export function LogSection() {
  const { log } = simulatedPhone;
  // Cuts before reversing: of 250 lines, the 250th down to the 151st remain. The error count still
  // covers the whole log.
  const newestFirst = log.lines().slice(-SHOWN_LINES).toReversed();

  return (
    <Section title="Log" status={`Errors: ${log.lines({ level: 'error' }).length}`}>
      <Lines
        lines={newestFirst.map(({ level, tag, message }) => `${level} ${tag}: ${message}`)}
        whenEmpty="Nothing is logged."
      />
      <Actions>
        <Action label="Clear the log" onPress={log.clear} />
      </Actions>
    </Section>
  );
}
