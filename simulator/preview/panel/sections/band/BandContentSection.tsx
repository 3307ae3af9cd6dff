import type { SimulatedBand } from '#simulator/phone';

import { Action, Actions, Section, Switch } from '../../controls';

const SWITCHES = [
  ['Touch feedback', 'HAPTICS_V1'],
  ['Phone calls', 'PHONE_CALLS_V1'],
  ['Text messages', 'TEXT_MESSAGES_V1'],
  ['Media controls', 'MUSIC_CONTROLS_V1'],
] as const;

function ScreenSettings({ band }: { band: SimulatedBand }) {
  return (
    <>
      {SWITCHES.map(([label, feature]) => (
        <Switch
          key={feature}
          label={label}
          isOn={band.isSwitchedOn(feature)}
          onChange={(isOn) => band.changeSetting(feature, isOn)}
        />
      ))}
      <Switch
        label="Message access on the phone"
        isOn={band.state().states.MessageAccessProfileConnected}
        onChange={(isOn) => band.setStates({ MessageAccessProfileConnected: isOn })}
      />
    </>
  );
}

export function BandContentSection({ band }: { band: SimulatedBand }) {
  const { BleHeartRateBroadcastEnabled: isBroadcasting, BleHeartRatePairedDevices: paired } =
    band.state().states;

  return (
    <Section title="Set on the band">
      {band.hasScreen ? (
        <ScreenSettings band={band} />
      ) : (
        <Switch label="Microphone muted" isOn={band.isMuted()} onChange={band.mute} />
      )}
      <Switch
        label={`Heart-rate broadcast (${paired} paired)`}
        isOn={isBroadcasting}
        onChange={(isOn) => band.setStates({ BleHeartRateBroadcastEnabled: isOn })}
      />
      <Actions>
        <Action
          label="A device pairs with it"
          disabled={!isBroadcasting}
          onPress={() => band.setStates({ BleHeartRatePairedDevices: paired + 1 })}
        />
      </Actions>
    </Section>
  );
}
