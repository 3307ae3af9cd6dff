import { simulatedPhone } from '#simulator/phone';

import { getPhoneSize, phoneSizes, setPhoneWidth } from '../../phone/phoneSize';
import { simulatedApplication } from '../../simulatedApplication';
import { Action, Actions, Choice, Section, Switch } from '../controls';

const SYSTEMS = ['android', 'ios'] as const;
const BUILD_TYPES = ['debug', 'alpha', 'beta', 'store'] as const;

function chooseSystem(option: string) {
  simulatedPhone.platform.set(SYSTEMS.find((name) => name === option) ?? 'android');
  simulatedApplication.startAgain();
}

function chooseBuild(option: string) {
  simulatedPhone.build.setType(BUILD_TYPES.find((type) => type === option) ?? 'debug');
  simulatedApplication.startAgain();
}

function eraseEverything() {
  simulatedApplication.kill();
  simulatedPhone.reset();
  simulatedApplication.open();
}

export function DeviceSection() {
  const { build, location, platform } = simulatedPhone;

  return (
    <Section title="Device">
      <Choice
        label="Screen width"
        options={phoneSizes.map(({ width }) => String(width))}
        value={String(getPhoneSize().width)}
        onChange={(width) => setPhoneWidth(Number(width))}
      />
      <Choice
        label="System"
        options={[...SYSTEMS]}
        value={platform.current().name}
        onChange={chooseSystem}
      />
      <Choice
        label="Build"
        options={[...BUILD_TYPES]}
        value={build.current().type}
        onChange={chooseBuild}
      />
      <Switch
        label="Location services"
        isOn={location.isEnabled()}
        onChange={location.setEnabled}
      />
      <Actions>
        <Action label="Erase everything" onPress={eraseEverything} />
      </Actions>
    </Section>
  );
}
