import { simulatedPhone } from '#simulator/phone';

import { formatPhoneTime } from '../../formatPhoneTime';
import { simulatedApplication } from '../../simulatedApplication';
import { Action, Actions, Choice, Section } from '../controls';

const HOUR_MS = 60 * 60 * 1000;

const TIME_ZONES = [
  'America/Los_Angeles',
  'America/New_York',
  'Europe/Berlin',
  'Asia/Kolkata',
  'Pacific/Auckland',
];

export function ClockSection() {
  const { clock } = simulatedPhone;
  const pass = (time: number) => simulatedApplication.changeClock(() => clock.jump(time));

  return (
    <Section title="Clock" status={formatPhoneTime('ccc, LLL d, h:mm a')}>
      <Actions>
        <Action label="An hour later" onPress={() => pass(HOUR_MS)} />
        <Action label="A day later" onPress={() => pass(24 * HOUR_MS)} />
      </Actions>
      <Choice
        label="Time zone"
        options={TIME_ZONES}
        value={clock.timeZone()}
        onChange={(zone) => simulatedApplication.changeClock(() => clock.setTimeZone(zone))}
      />
    </Section>
  );
}
