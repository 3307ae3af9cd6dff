import { simulatedPhone } from '#simulator/phone';

import { Choice, Entry, Picker, Section, Switch } from '../controls';

const WELL = 'well';
const TROUBLES = ['NETWORK_NOT_FOUND', 'NO_INTERNET'] as const;

/** Controls for what can happen in a set-up of the bedside device. */
export function BedsideSetUpSection() {
  const { bedside, otherBedside, wifiNetworks } = simulatedPhone;

  return (
    <Section title="Bedside set-up" status={bedside.isInSetUpMode() ? 'set-up mode' : undefined}>
      <Switch label="Device is near" isOn={bedside.isNear()} onChange={bedside.setNear} />
      <Switch
        label="A second one is near"
        isOn={otherBedside.isNear()}
        onChange={otherBedside.setNear}
      />
      <Picker label="Wi-Fi" options={[...new Set(wifiNetworks.list())]}>
        {(name) => (
          <>
            <p>{wifiNetworks.passwordOf(name) ?? 'No password.'}</p>
            <Choice
              label="It is"
              options={[WELL, ...TROUBLES]}
              value={wifiNetworks.troubleOf(name) ?? WELL}
              onChange={(chosen) =>
                wifiNetworks.setTrouble(
                  name,
                  TROUBLES.find((trouble) => trouble === chosen),
                )
              }
            />
            <Entry
              label="New password"
              actionLabel="Change"
              onSubmit={(password) => wifiNetworks.setPassword(name, password)}
            />
          </>
        )}
      </Picker>
    </Section>
  );
}
