import { simulatedPhone } from '#simulator/phone';

import { getPhoneSize, phoneSizes, setPhoneWidth } from '../../phone/phoneSize';
import { simulatedApplication } from '../../simulatedApplication';
import { Action, Actions, Choice, Section } from '../controls';

function eraseEverything() {
  simulatedApplication.kill();
  simulatedPhone.reset();
  simulatedApplication.open();
}

export function DeviceSection() {
  return (
    <Section title="Device">
      <Choice
        label="Screen width"
        options={phoneSizes.map(({ width }) => String(width))}
        value={String(getPhoneSize().width)}
        onChange={(width) => setPhoneWidth(Number(width))}
      />
      <Actions>
        <Action label="Erase everything" onPress={eraseEverything} />
      </Actions>
    </Section>
  );
}
