import { simulatedPhone } from '#simulator/phone';

import { formatPhoneTime } from '../../formatPhoneTime';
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

  return (
    <Section title="Clock" status={formatPhoneTime('ccc, LLL d, h:mm a')}>
      <Actions>
        <Action label="An hour later" onPress={() => clock.jump(HOUR_MS)} />
        <Action label="A day later" onPress={() => clock.jump(24 * HOUR_MS)} />
      </Actions>
      <Choice
        label="Time zone"
        options={TIME_ZONES}
        value={clock.timeZone()}
        onChange={(zone) => clock.setTimeZone(zone)}
      />
    </Section>
  );
}
