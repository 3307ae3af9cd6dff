import { servicesOf, useAlarmsRegistration } from '#bedside/alarms';
import { navigate } from '#core/navigation';

import { QuestionsPage, requireEndpoint } from './QuestionsPage';

/** Shows the alarm service's data, with links to pages that nothing else opens. */
export default function AlarmsDebugPage() {
  const { alarmApi, notificationsApi } = servicesOf(useAlarmsRegistration());

  return (
    <QuestionsPage
      title="Alarms"
      questions={{
        'List the alarms': async () => alarmApi.getAlarms(await requireEndpoint()),
        'List the tones': async () => {
          const { deviceSerialNumber, deviceType } = await requireEndpoint();
          return notificationsApi.getAvailableTones(deviceSerialNumber, deviceType);
        },
        'Open the alarms': async () =>
          navigate('AlarmsHomePage', { endpoint: await requireEndpoint() }),
        'Open the sleep settings': async () => navigate('SleepSettingsPage'),
      }}
    />
  );
}
