import { getAlarmEnabledDeviceIdentifiers } from '#bedside/alarms';
import { deviceInformationStore } from '#connectivity/devices';

import { QuestionsPage } from './QuestionsPage';

/** Shows the phone's data on the account's devices. */
export default function DeviceInformationDebugPage() {
  return (
    <QuestionsPage
      title="Device information"
      questions={{
        'List the devices': () => deviceInformationStore.getDevices(),
        'Ask the service for them': () => deviceInformationStore.refreshAndGetDevices(),
        'List those for the bedside': () =>
          deviceInformationStore.getDevicesWithCapability('Bedside'),
        'Read the bedside device’s details': async () => {
          const device = await getAlarmEnabledDeviceIdentifiers();
          return device && deviceInformationStore.getDeviceDetails(device);
        },
      }}
    />
  );
}
