import { simulatedPhone } from '#simulator/phone';

import { simulatedApplication } from '../../simulatedApplication';
import { Action, Actions, Section } from '../controls';

const { isOnScreen, isRunning, kill, leave, open, restart } = simulatedApplication;

function describeApplication() {
  if (!isRunning()) return 'Not running';
  return isOnScreen() ? 'In the foreground' : 'In the background';
}

export function ApplicationSection() {
  return (
    <Section title="Application" status={describeApplication()}>
      <Actions>
        {isOnScreen() ? (
          <Action label="To background" onPress={leave} />
        ) : (
          <Action label="To foreground" disabled={!isRunning()} onPress={open} />
        )}
        {isRunning() ? (
          <Action label="Kill" onPress={kill} />
        ) : (
          <Action label="Start" onPress={open} />
        )}
        <Action label="Restart" onPress={restart} />
        <Action label="Back button" onPress={simulatedPhone.systemBack.press} />
      </Actions>
    </Section>
  );
}
