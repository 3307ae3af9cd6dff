import { useState } from 'react';

import { bandSteps, type BandStep, type SimulatedBand } from '#simulator/phone';

import { Action, Actions, Choice, Section } from '../../controls';
import { StopRow } from '../../StopRow';

/** The steps to choose from: the band's own, and calls whose outcome people see. */
const STEPS: BandStep[] = [
  ...bandSteps,
  'bondAccessory',
  'getDeviceInformation',
  'getFirmwareInformation',
  'getAccessorySetting',
  'setAccessorySetting',
  'getBooleanState',
  'setBooleanState',
  'startLiveFitnessData',
  'performOnDemandDeviceFirmwareUpdate',
  'deregisterDevice',
  'unbondAccessory',
];
const SLOW_MS = 3000;

export function BandTroubleSection({ band }: { band: SimulatedBand }) {
  const [step, setStep] = useState<BandStep>('Linked');
  const { failsNextTransfer, live } = band.state();

  return (
    <Section title="Trouble with the band">
      <Actions>
        <Action
          label="Drop the connection"
          disabled={!band.isConnected()}
          onPress={band.dropConnection}
        />
        <Action label="End the stream" disabled={!live} onPress={band.endLiveData} />
        <Action label="Lose the keys" onPress={band.loseKeys} />
        <Action label="Need attention" onPress={band.needAttention} />
        <Action label="Factory reset" onPress={band.factoryReset} />
        <Action
          label="Fail the next transfer"
          disabled={failsNextTransfer}
          onPress={band.failNextTransfer}
        />
      </Actions>
      <Choice
        label="Step or call"
        options={STEPS}
        value={step}
        onChange={(option) => setStep(STEPS.find((known) => known === option) ?? step)}
      />
      <Actions>
        <Action label="Stop before" onPress={() => band.stopBefore(step)} />
        <Action label="Refuse" onPress={() => band.refuse(step)} />
        <Action label="Silence" onPress={() => band.silence(step)} />
        <Action label="Delay" onPress={() => band.delay(step, SLOW_MS)} />
        <Action label="Recover" onPress={() => band.recover(step)} />
      </Actions>
      {band.stops().map((stop, index) => (
        <StopRow key={index} stop={stop} name={stop.step.split(/[ .]/).at(-1) ?? ''} />
      ))}
    </Section>
  );
}
