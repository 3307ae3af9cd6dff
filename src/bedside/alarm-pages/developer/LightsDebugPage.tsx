import { servicesOf, useAlarmsRegistration } from '#bedside/alarms';

import { QuestionsPage, requireEndpoint } from './QuestionsPage';

/** Shows the lighting service's data, and the lamp itself. */
export default function LightsDebugPage() {
  const { smartLightsApi, wakeLightSettingsApi } = servicesOf(useAlarmsRegistration());

  async function preview(brightness: number) {
    const { deviceSerialNumber, deviceType } = await requireEndpoint();
    await smartLightsApi.previewBrightness(deviceType, deviceSerialNumber, brightness);
  }

  return (
    <QuestionsPage
      title="Lights"
      questions={{
        'Read the wake-up light': async () => {
          const { deviceSerialNumber, deviceType } = await requireEndpoint();
          return wakeLightSettingsApi.getWakeLightSettings(deviceType, deviceSerialNumber);
        },
        'Read the sunset light': async () => {
          const { deviceSerialNumber, deviceType } = await requireEndpoint();
          return wakeLightSettingsApi.getSunsetLightSettings(deviceType, deviceSerialNumber);
        },
        'Find the light’s endpoint': async () =>
          smartLightsApi.getEndpointId((await requireEndpoint()).deviceSerialNumber),
        'Light up a little': () => preview(10),
        'Light up fully': () => preview(100),
      }}
    />
  );
}
