/*
 * Lists a person's nights and controls how the simulated health data service computes them. It can
 * send last night or hide the history, and set the computing time, whether nights are computed at
 * all, how edits end and what trouble the summaries have. Beneath that, a button adds or removes
 * the bedside device on the phone. The settings are kept by the service and read back on each
 * render.
 */
import { DateTime } from 'luxon';

import { simulatedHealthData } from '#simulator/cloud';
import { BEDSIDE_TYPE, personsOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Section, Switch } from '../controls';

/**
 * Stands for summaries without trouble; it matches none of the service's troubles, so choosing it
 * passes undefined to setSleepTrouble.
 */
const WELL = 'well';
const EDIT_OUTCOMES = ['Success', 'InternalError', 'InvalidInput'] as const;
/**
 * Strings for the choice, converted when read and set: "60" is stored as 60000 ms.
 */
const SECONDS = ['8', '60', '600'];

const { listNights, sendNight, setSleepComputing, setSleepTrouble, sleepTroubles } =
  simulatedHealthData;
const { authentication, devices } = simulatedPhone;

type ListedNight = ReturnType<typeof listNights>[number];

/**
 * Formats in Luxon's default time zone, on a 24-hour clock.
 */
const clock = (time: number) => DateTime.fromMillis(time).toFormat('HH:mm');

function describe({ day, known, isComputing, hasRoom }: ListedNight): string {
  // Parts that don't apply are left as false or undefined and filtered out before joining. A night
  // from 23:10 to 06:45 that was edited and is being computed again gives "23:10 to 06:45, edited,
  // computing". An edit marked Reverted reads "edit undone" instead.
  const words = [
    known ? `${clock(known.night.start)} to ${clock(known.night.end)}` : 'no night',
    known?.edit && (known.edit === 'Reverted' ? 'edit undone' : 'edited'),
    hasRoom && 'with room',
    isComputing && 'computing',
  ];
  return `${DateTime.fromISO(day).toFormat('ccc d')}: ${words.filter(Boolean).join(', ')}`;
}

function BedsideDevice() {
  // Looks the device up on each render, so exactly one of the two buttons is shown. With several
  // of this type, the first found is the one removed.
  const device = devices.list().find(({ namespace }) => namespace === BEDSIDE_TYPE);
  if (!device) {
    return (
      <Actions>
        <Action label="Add the bedside device" onPress={() => devices.add()} />
      </Actions>
    );
  }

  return (
    <Actions>
      <Action label="Remove the bedside device" onPress={() => devices.remove(device)} />
    </Actions>
  );
}

/** The nights of the signed-in account's first person. */
export function SleepSection() {
  const person = personsOf(authentication.signedInAccount()?.id ?? '')[0];
  if (!person) return null;

  const nights = listNights(person.id);
  // The service stores whether computing is stopped, while the switch shows whether it runs, so
  // the value is inverted both ways.
  const { takesMs, isStopped, editOutcome } = simulatedHealthData.sleepComputing();
  // Last night is sent under today's date, the day on which it ended.
  const today = DateTime.now().toISODate();

  return (
    <Section
      title="Sleep"
      status={nights.some(({ isComputing }) => isComputing) ? 'computing' : undefined}
    >
      <Lines lines={nights.map(describe)} whenEmpty="No nights." />
      <Actions>
        <Action label="Send last night" onPress={() => sendNight(person.id, today)} />
        <Action
          label="Forget all nights and days"
          onPress={() => simulatedHealthData.hideHistory(person.id)}
        />
      </Actions>
      <Choice
        label="Seconds for a night"
        options={SECONDS}
        value={String(takesMs / 1000)}
        onChange={(seconds) => setSleepComputing({ takesMs: Number(seconds) * 1000 })}
      />
      <Switch
        label="Computes nights"
        isOn={!isStopped}
        onChange={(isOn) => setSleepComputing({ isStopped: !isOn })}
      />
      <Choice
        label="Edits end with"
        options={[...EDIT_OUTCOMES]}
        value={editOutcome}
        onChange={(chosen) =>
          setSleepComputing({ editOutcome: EDIT_OUTCOMES.find((one) => one === chosen) })
        }
      />
      <Choice
        label="Sleep summaries"
        options={[WELL, ...sleepTroubles]}
        value={simulatedHealthData.sleepTroubleOf() ?? WELL}
        onChange={(chosen) => setSleepTrouble(sleepTroubles.find((trouble) => trouble === chosen))}
      />
      <BedsideDevice />
    </Section>
  );
}
