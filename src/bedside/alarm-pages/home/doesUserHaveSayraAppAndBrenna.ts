import { servicesOf, type AlarmsRegistration } from '#bedside/alarms';

/** Whether the person uses the voice assistant's application, and one of its speakers. */
export async function doesUserHaveSayraAppAndBrenna(
  registration: AlarmsRegistration,
): Promise<boolean> {
  const devices = await servicesOf(registration).devicesApi.getSayraDevicesForCurrentUser();
  return (
    devices.some(({ deviceFamily }) => deviceFamily === 'VOX') &&
    devices.some(({ capabilities }) => capabilities.includes('MULTI_WAKEWORDS_SUPPORTED'))
  );
}
