/*
 * Shows a panel for each registered bedside device, with its picture, its current facts, what has
 * rung, and controls. The components keep no state of their own: they read the simulated device at
 * each render, and their controls call straight back into it. The pickers and the zone choice deal
 * in text, so values are turned into labels on the way out and looked up again on the way back.
 */
import { simulatedPhone, type SimulatedBedside } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Picker, Section, Switch } from '../panel/controls';
import { BedsidePicture } from './BedsidePicture';

/**
 * Stands for a device without a time zone, since the choice needs a text for it. An undefined
 * setting is shown as this option, and picking it passes undefined back to the device.
 */
const NO_ZONE = 'lost';
const ZONES = [
  'Europe/Berlin',
  'America/New_York',
  'America/Chicago',
  'America/Denver',
  'America/Los_Angeles',
  'America/Anchorage',
  'Pacific/Honolulu',
  NO_ZONE,
];

type Alarm = ReturnType<SimulatedBedside['alarms']>[number];

/**
 * Gives a line such as "06:45 MO TU, every 2, on (token)". AssistantControls uses it as a key, so
 * the token at the end matters: without it, two alarms with the same time and days would become
 * one entry.
 */
function describeAlarm({ alarmToken, status, trigger }: Alarm): string {
  const { freq, byDay, interval = 1 } = trigger.recurrence ?? {};
  // A weekly alarm shows its days, another recurrence its own name in lower case, and an alarm
  // without recurrence its date.
  const days = freq === 'WEEKLY' ? byDay?.join(' ') : (freq?.toLowerCase() ?? trigger.date);
  const every = interval > 1 ? `, every ${interval}` : '';
  return `${trigger.timeOfDay.slice(0, 5)} ${days}${every}, ${status.toLowerCase()} (${alarmToken})`;
}

function Facts({ bedside }: { bedside: SimulatedBedside }) {
  // Undefined when no ringing is found, which is shown as "not this week".
  const next = bedside.nextRinging();
  const facts = {
    Clock: bedside.time(),
    'Time zone': bedside.timeZone(),
    Lamp: bedside.lamp() === 0 ? 'off' : `${bedside.lamp()} %`,
    Network: bedside.isOnline() ? bedside.wifi() : 'out of reach',
    'Rings next': next === undefined ? 'not this week' : bedside.time(next),
  };
  return (
    <dl>
      {Object.entries(facts).map(([name, value]) => (
        <div key={name}>
          <dt>{name}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  );
}

/** Changes that the voice assistant can make to the alarms. */
function AssistantControls({ bedside: { alarms, assistant } }: { bedside: SimulatedBedside }) {
  // Leads from the picked text back to the alarm.
  const byName = new Map(alarms().map((alarm) => [describeAlarm(alarm), alarm]));

  return (
    <>
      <Picker label="Assistant: new alarm" options={[...assistant.alarmKinds]}>
        {(picked) => {
          // The picker gives a plain string. Looking it up among the kinds gives it their type, or
          // undefined if it is none of them.
          const kind = assistant.alarmKinds.find((one) => one === picked);
          return (
            <Actions>
              <Action label="Add the alarm" onPress={() => kind && assistant.addAlarm(kind)} />
            </Actions>
          );
        }}
      </Picker>
      <Picker label="Assistant: alarm" options={[...byName.keys()]}>
        {(picked) => {
          // Moving an alarm changes its description, so a text picked earlier may match nothing.
          // The actions are then left out.
          const alarm = byName.get(picked);
          return (
            alarm && (
              <Actions>
                <Action
                  label="Move the alarm to 6:45"
                  onPress={() => assistant.moveAlarm(alarm, '06:45')}
                />
                <Action
                  label="Delete the alarm"
                  onPress={() => assistant.deleteAlarm(alarm.alarmToken)}
                />
              </Actions>
            )
          );
        }}
      </Picker>
    </>
  );
}

function Device({ bedside }: { bedside: SimulatedBedside }) {
  // Puts the last entry first. toReversed makes a copy, so the device's own list keeps its order.
  const rang = bedside.rang().toReversed();

  return (
    <Section title={bedside.advertisedName} status={bedside.isRinging() ? 'ringing' : undefined}>
      <div className="bedside">
        <BedsidePicture bedside={bedside} />
        <Facts bedside={bedside} />
        <div>
          <Lines
            lines={rang.map(
              ({ at, sound, hasLight }) =>
                `${bedside.time(at)}: ${[sound, hasLight && 'light'].filter(Boolean).join(', ')}`,
            )}
            whenEmpty="Nothing has rung."
          />
        </div>
      </div>
      <div className="bedside-controls">
        <Switch
          label="Plugged in"
          isOn={bedside.isPluggedIn()}
          onChange={(isOn) => (isOn ? bedside.plugIn() : bedside.unplug())}
        />
        <Switch
          label="In reach of its Wi-Fi"
          isOn={bedside.isOnline()}
          onChange={(isOn) => simulatedPhone.devices.setReachability(isOn ? 'OK' : 'UNREACHABLE')}
        />
        <Choice
          label="Its time zone"
          options={ZONES}
          value={bedside.settings()['System.timeZone'] ?? NO_ZONE}
          onChange={(zone) => bedside.setTimeZone(zone === NO_ZONE ? undefined : zone)}
        />
        <AssistantControls bedside={bedside} />
        <Actions>
          <Action label="Press the small button" onPress={bedside.pressSmallButton} />
          <Action
            label="Hold the set-up button"
            disabled={bedside.isInSetUpMode()}
            onPress={bedside.holdSetUpButton}
          />
        </Actions>
      </div>
    </Section>
  );
}

/** Each bedside device that is on somebody's account. */
export function BedsideDevices() {
  const { bedside, otherBedside } = simulatedPhone;
  return [bedside, otherBedside]
    .filter((one) => one.isRegistered())
    .map((one) => <Device key={one.serialNumber} bedside={one} />);
}
