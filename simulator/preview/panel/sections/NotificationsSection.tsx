/*
 * Controls the notification permission and the push endpoint, and lists the notices still due. It
 * can move the phone's clock to the time of the next notice, through the application's
 * changeClock, and open the newest shown one. The choices deal in strings, so small functions
 * translate between these and the phone's values.
 */
import { simulatedPhone } from '#simulator/phone';

import { formatPhoneTime } from '../../formatPhoneTime';
import { openNotice } from '../../phone/systemPages/Notices';
import { simulatedApplication } from '../../simulatedApplication';
import { Action, Actions, Choice, Lines, Section } from '../controls';

const { clock, notifications, remoteNotifications } = simulatedPhone;

const STATUSES = ['NotDetermined', 'Authorized', 'Denied'] as const;

const NO_OPERATION = 'No such operation';
const ENDPOINT_IDS = new Map([
  ['An id', 'simulated-endpoint'],
  ['None', null],
  ['An empty id', ''],
]);

/**
 * Checks for the operation first, because without it the id says nothing about the choice. An id
 * that isn't in the map is described as "An id".
 */
function describeEndpoint() {
  if (!remoteNotifications.hasGetEndpointId()) return NO_OPERATION;
  const id = remoteNotifications.endpointId();
  return [...ENDPOINT_IDS.keys()].find((option) => ENDPOINT_IDS.get(option) === id) ?? 'An id';
}

function chooseEndpoint(option: string) {
  // "No such operation" isn't a key of the map, so choosing it removes the operation and also sets
  // the id to null. Any other option brings the operation back.
  remoteNotifications.setHasGetEndpointId(option !== NO_OPERATION);
  remoteNotifications.setEndpointId(ENDPOINT_IDS.get(option) ?? null);
}

function chooseStatus(option: string) {
  // The search narrows a plain string to one of the three statuses without a cast.
  notifications.setStatus(STATUSES.find((status) => status === option) ?? 'NotDetermined');
}

export function NotificationsSection() {
  const pending = notifications.pending();
  const shown = notifications.shown();
  // Both buttons act on the first element, so they rely on pending notices coming soonest first
  // and shown ones newest first. An empty list gives undefined, which disables the button.
  const [next] = pending;
  const [newest] = shown;

  return (
    <Section title="Notifications" status={`${shown.length} shown`}>
      <Choice
        label="Permission"
        options={[...STATUSES]}
        value={notifications.status()}
        onChange={chooseStatus}
      />
      <Choice
        label="Push endpoint"
        options={[...ENDPOINT_IDS.keys(), NO_OPERATION]}
        value={describeEndpoint()}
        onChange={chooseEndpoint}
      />
      <Lines
        lines={pending.map(
          ({ dueTime, title }) => `${formatPhoneTime('d MMM H:mm:ss', dueTime)} ${title}`,
        )}
        whenEmpty="No notice is scheduled."
      />
      <Actions>
        <Action
          label="Skip to the next"
          disabled={!next}
          onPress={() => next && simulatedApplication.changeClock(() => clock.set(next.dueTime))}
        />
        <Action
          label="Open the newest"
          disabled={!newest}
          onPress={() => newest && openNotice(newest.id)}
        />
      </Actions>
    </Section>
  );
}
