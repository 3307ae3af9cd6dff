import { deregisterCloudConnectedDeviceApi } from '../removal/deregisterCloudConnectedDeviceApi';
import { QuestionsPage, requireEndpoint } from './QuestionsPage';

/** Takes the bedside device off the account, and forgets nothing on the phone. */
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
