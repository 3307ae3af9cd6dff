import { useState, type ReactNode } from 'react';
import { Circle, Path, Rect } from 'react-native-svg';

import { useStoreSelector } from '#core/store';
import { createPhonePicture, OobeIllustration, OOBEPageContainer } from '#onboarding/frame';
import { logFailure, type OobeStepProps } from '#onboarding/progress';
import { storeSettings } from '#settings/stored';
import type { PictureTones } from '#ui/icons';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

import {
  requestPushNotificationPermission,
  setAllowPushNotificationTapped,
} from './notificationPermission';
import type { StepData } from './PermissionRequestWorkflowMediator';
import { getString } from './strings';
import { permissionRequestWorkflowPageTracker, reportAnswer } from './telemetry';

/** Draws a notice that is wider than the phone below it. The middle of its sign is at -33, -10. */
const createNoticePicture = (drawSign: (tones: PictureTones) => ReactNode) =>
  createPhonePicture((tones) => (
    <>
      <Rect x={-62} y={-32} width={124} height={44} rx={12} fill={tones.accent} />
      {drawSign(tones)}
      <Rect x={-4} y={-18} width={54} height={6} rx={3} fill={tones.main} />
      <Rect x={-4} y={-7} width={36} height={6} rx={3} fill={colors.coreWhite} />
    </>
  ));

const PICTURES = {
  battery: createNoticePicture(({ main }) => (
    <>
      <Rect x={-50} y={-19} width={32} height={18} rx={5} fill={colors.coreWhite} />
      <Rect x={-17} y={-13} width={3} height={6} rx={1.5} fill={colors.coreWhite} />
      <Rect x={-47} y={-16} width={8} height={12} rx={2.5} fill={main} />
    </>
  )),
  tips: createNoticePicture(({ main }) => (
    <>
      <Circle cx={-33} cy={-10} r={12} fill={colors.coreWhite} />
      <Path d="M-33 -18l2 6 6 2-6 2-2 6-2-6-6-2 6-2z" fill={main} />
    </>
  )),
};

/**
 * Turns on the notices that the page promises. Only "Low battery" has to be turned on, as tips are
 * on by default.
 */
async function allow(hasBand: boolean): Promise<void> {
  const isWanted = await requestPushNotificationPermission();
  if (isWanted && hasBand) await storeSettings({ lowBatteryNotificationEnabled: true });
  await setAllowPushNotificationTapped();
}

function BatteryNotificationPage({ send }: OobeStepProps<StepData>) {
  const [isAsking, setIsAsking] = useState(false);
  // This is only for bands, as a bedside device has no battery.
  const hasBand = useStoreSelector(({ common }) => Boolean(common?.accessory.accessory));
  const subject = hasBand ? 'battery' : 'tips';

  async function answer(accepted: boolean) {
    setIsAsking(accepted);
    reportAnswer(accepted);
    if (accepted) await allow(hasBand).catch(logFailure('Asking to show notifications'));
    await send('onStepComplete', { key: 'BatteryNotification', accepted });
  }

  return (
    <OOBEPageContainer
      title={getString(`oobe_${subject}_notification_title`)}
      description={getString(`oobe_${subject}_notification_description`)}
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
      <OobeIllustration picture={PICTURES[subject]} />
    </OOBEPageContainer>
  );
}

export const BatteryNotificationView = permissionRequestWorkflowPageTracker(
  'oobe_battery_notification',
)(BatteryNotificationPage);
