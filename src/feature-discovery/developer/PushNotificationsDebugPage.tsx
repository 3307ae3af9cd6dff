/*
 * Puts the push preferences stored on the phone next to those held by the service, so that a
 * developer can compare them. The endpoint id, the stored copy and the service's copy are three
 * separate readings, so one that fails doesn't hide the others. Both buttons reload all three when
 * their step ends.
 */
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { checkAndUpdatePushPreferences } from '../push/checkAndUpdatePushPreferences';
import { getEndpointIdFromNative } from '../push/getEndpointIdFromNative';
import { getPreferences } from '../push/notificationsClient';
import {
  clearPreferencesInAsyncStorage,
  getPreferencesFromAsyncStorage,
} from '../push/preferenceStorage';
import type { PushPreferences } from '../push/PushPreferences';
import { Section, Step, useReading, Value } from './parts';

/**
 * It fetches the id itself instead of waiting for the page's `endpoint` reading. Without an id
 * this reading fails too.
 */
const askService = async () => getPreferences(await getEndpointIdFromNative());

/**
 * An explicit `false` becomes text, while an unknown flag stays undefined and is drawn as a dash,
 * so the two can be told apart.
 */
const asText = (flag: boolean | undefined) => flag?.toString();

/**
 * A failure replaces all the rows. Without a failure or a value, each row shows a dash, and so
 * does an empty list of devices.
 */
function Preferences({ value, failure }: { value?: PushPreferences; failure?: string }) {
  if (failure) return <Value label="Failure" text={failure} />;

  const categories = value?.permissionAttributes.inferredNotificationOptInCategories;
  const settings = value?.endpointSettings;
  return (
    <>
      <Value label="Things to try" text={asText(categories?.thingsToTry)} />
      <Value label="Opted out" text={asText(settings?.globalOptOut)} />
      <Value label="Locale" text={settings?.locale} />
      <Value label="Time zone" text={settings?.timeZone} />
      <Value label="Devices" text={settings?.lastKnownAttachedOrvelDevices.join(', ')} />
    </>
  );
}

export default function PushNotificationsDebugPage() {
  const endpoint = useReading(getEndpointIdFromNative);
  const stored = useReading(getPreferencesFromAsyncStorage);
  const remote = useReading(askService);

  function reload() {
    for (const reading of [endpoint, stored, remote]) reading.reload();
  }

  return (
    <RivuzeNavigationScrollingChildPage title="Push notices">
      <Section title="Endpoint">
        <Value label="Id" text={endpoint.value ?? endpoint.failure} />
      </Section>
      <Section title="Last sent">
        <Preferences value={stored.value?.preferences} failure={stored.failure} />
      </Section>
      <Section title="At the service">
        <Preferences value={remote.value} failure={remote.failure} />
      </Section>
      <Section title="Steps">
        <Step
          title="Send changes"
          step={() => checkAndUpdatePushPreferences(null)}
          onEnd={reload}
        />
        <Step title="Forget last sent" step={clearPreferencesInAsyncStorage} onEnd={reload} />
      </Section>
    </RivuzeNavigationScrollingChildPage>
  );
}
