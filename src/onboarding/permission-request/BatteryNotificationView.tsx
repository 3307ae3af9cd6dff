import { useState } from 'react';
import { Rect } from 'react-native-svg';

import { createPhonePicture, OobeIllustration, OOBEPageContainer } from '#onboarding/frame';
import { logFailure, type OobeStepProps } from '#onboarding/progress';
import { lowBatterySettingChangeCallback } from '#settings/stored';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import {
  requestPushNotificationPermission,
  setAllowPushNotificationTapped,
} from './notificationPermission';
import type { StepData } from './PermissionRequestWorkflowMediator';
import { getString } from './strings';
import { permissionRequestWorkflowPageTracker, reportAnswer } from './telemetry';

/** A notice with a low battery, wider than the phone that shows it. */
const NoticePicture = createPhonePicture(({ accent, main }) => (
  <>
    <Rect x={-62} y={-32} width={124} height={44} rx={12} fill={accent} />
    <Rect x={-50} y={-19} width={32} height={18} rx={5} fill={colors.coreWhite} />
    <Rect x={-17} y={-13} width={3} height={6} rx={1.5} fill={colors.coreWhite} />
    <Rect x={-47} y={-16} width={8} height={12} rx={2.5} fill={main} />
    <Rect x={-4} y={-18} width={54} height={6} rx={3} fill={main} />
    <Rect x={-4} y={-7} width={36} height={6} rx={3} fill={colors.coreWhite} />
  </>
));

/** What the page promises is the setting "Low battery". */
async function allow(): Promise<void> {
  if (await requestPushNotificationPermission()) await lowBatterySettingChangeCallback(true);
  await setAllowPushNotificationTapped();
}

function BatteryNotificationPage({ send }: OobeStepProps<StepData>) {
  const [isAsking, setIsAsking] = useState(false);

  async function answer(accepted: boolean) {
    setIsAsking(accepted);
    reportAnswer(accepted);
    if (accepted) await allow().catch(logFailure('Asking to show notifications'));
    await send('onStepComplete', { key: 'BatteryNotification', accepted });
  }

  return (
    <OOBEPageContainer
      title={getString('oobe_battery_notification_title')}
      description={getString('oobe_battery_notification_description')}
      renderFooter={() => (
        <RivuzeButtonStacked
          buttonProps={{
            style: 'primary',
            title: getString('oobe_battery_notification_allow'),
            isLoading: isAsking,
            onPress: () => void answer(true),
          }}
          linkProps={{
            text: getString('oobe_battery_notification_skip'),
            onPress: () => void answer(false),
          }}
        />
      )}
    >
      <OobeIllustration picture={NoticePicture} />
    </OOBEPageContainer>
  );
}

export const BatteryNotificationView = permissionRequestWorkflowPageTracker(
  'oobe_battery_notification',
)(BatteryNotificationPage);
