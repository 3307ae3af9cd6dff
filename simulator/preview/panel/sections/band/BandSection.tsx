import type { SimulatedBand } from '#simulator/phone';

import { simulatedApplication } from '../../../simulatedApplication';
import { Action, Actions, Choice, Section, Slider, Switch } from '../../controls';

/** The firmware versions to choose from. The last is newer than the application knows. */
const FIRMWARE_VERSIONS = ['100', '110', '120', '130'];
const CALM_PULSE = 68;

interface BandSectionProps {
  band: SimulatedBand;
  names: string[];
  onChoose: (name: string) => void;
}

function describe({ isPaired, state }: SimulatedBand): string {
  const { connection, keys, live, trouble, update } = state();
  const pairing = isPaired() ? 'paired' : 'not paired';
  const parts = [`${connection}, ${pairing}`, keys !== 'KeyNecessityUnknown' && keys, trouble];
  return [...parts, update && `update ${update.phase}`, live && 'streaming']
    .filter(Boolean)
    .join(' · ');
}

export function BandSection({ band, names, onChoose }: BandSectionProps) {
  const {
    batteryLevel,
    batteryStatus,
    firmware,
    heartRate,
    isInReach,
    isWorn,
    keys,
    minutesOfSitting,
  } = band.state();
  const isOnCharger = batteryStatus === 'CHARGING' || batteryStatus === 'FULL';

  function setBattery(level: number, isCharged: boolean) {
    if (isCharged) band.setBattery(level, level === 100 ? 'FULL' : 'CHARGING');
    else band.setBattery(level);
  }

  /** Pairs the band and restarts the application, which reads its stored band at the start. */
  function pair() {
    band.pair();
    simulatedApplication.startAgain();
  }

  return (
    <Section title="Band">
      <p>{describe(band)}</p>
      <Choice label="Which band" options={names} value={band.accessory.name} onChange={onChoose} />
      <Switch
        label="In reach"
        isOn={isInReach}
        onChange={(isOn) => (isOn ? band.enterReach() : band.leaveReach())}
      />
      <Switch label="On the wrist" isOn={isWorn} onChange={band.wear} />
      <Switch
        label="On the charger"
        isOn={isOnCharger}
        onChange={(isOn) => setBattery(batteryLevel, isOn)}
      />
      <Slider
        label="Battery"
        most={100}
        value={batteryLevel}
        onChange={(level) => setBattery(level, isOnCharger)}
      />
      <Slider
        label="Heart rate"
        least={40}
        most={200}
        value={heartRate ?? CALM_PULSE}
        onChange={band.setHeartRate}
      />
      <Slider label="Minutes seated" most={120} value={minutesOfSitting} onChange={band.sit} />
      <Choice
        label="Firmware"
        options={FIRMWARE_VERSIONS}
        value={String(firmware)}
        onChange={(version) => band.setFirmware(Number(version))}
      />
      <Actions>
        {keys === 'HasKeysPendingUserConfirmation' ? (
          <>
            <Action label="Confirm on the band" onPress={band.confirm} />
            <Action label="Decline" onPress={band.decline} />
          </>
        ) : (
          <Action label="Pair at once" disabled={band.isPaired()} onPress={pair} />
        )}
      </Actions>
    </Section>
  );
}
