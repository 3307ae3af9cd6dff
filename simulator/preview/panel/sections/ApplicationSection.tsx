import { simulatedPhone } from '#simulator/phone';

import { getPhoneSize, phoneSizes, setPhoneWidth } from '../../phone/phoneSize';
import { simulatedApplication } from '../../simulatedApplication';
import { Action, Actions, Choice, Section } from '../controls';

const { isOnScreen, isRunning, kill, leave, open, restart } = simulatedApplication;

function describeApplication() {
  if (!isRunning()) return 'Not running';
  return isOnScreen() ? 'In the foreground' : 'In the background';
}

function eraseEverything() {
  kill();
  simulatedPhone.reset();
  open();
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
        <Action label="Erase everything" onPress={eraseEverything} />
      </Actions>
      <Choice
        label="Screen width"
        options={phoneSizes.map(({ width }) => String(width))}
        value={String(getPhoneSize().width)}
        onChange={(width) => setPhoneWidth(Number(width))}
      />
    </Section>
  );
}
