import { deregisterCloudConnectedDeviceApi } from '../removal/deregisterCloudConnectedDeviceApi';
import { QuestionsPage, requireEndpoint } from './QuestionsPage';

/** Removes the bedside device from the account, but keeps the phone's data on it. */
export default function DeviceDeregistrationDebugPage() {
  return (
    <QuestionsPage
      title="Device removal"
      questions={{
        'Remove the bedside device from the account': async () => {
          const { deviceSerialNumber, deviceType } = await requireEndpoint();
          await deregisterCloudConnectedDeviceApi.deregisterDevice(deviceType, deviceSerialNumber);
        },
      }}
    />
  );
}
