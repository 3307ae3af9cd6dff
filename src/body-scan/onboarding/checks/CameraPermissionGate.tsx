import { type ReactNode, useEffect, useState } from 'react';

import { useAppState } from '#platform/utilities';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { DeferredTimeRendering } from '#ui/layout';
import { rivuzeDurations } from '#ui/tokens';

import { goToSettingsPage, hasPermission, promptForPermission } from '../../common';
import { vbcLocalization } from '../../strings';
import { getVbcPrivacyCameraAsset } from '../setup/getVbcPrivacyCameraAsset';
import { ScanSetupScreen } from '../setup/ScanSetupScreen';
import type { ScannableProfile } from './ScannableProfile';

interface CameraPermissionGateProps extends Pick<ScannableProfile, 'gender'> {
  children: ReactNode;
}

/** Asks for the camera. After a refusal, it leads to the phone's settings. */
export function CameraPermissionGate({ gender, children }: CameraPermissionGateProps) {
  const [isGranted, setIsGranted] = useState<boolean>();
  const isRefused = isGranted === false;
  const appState = useAppState();

  useEffect(() => void promptForPermission('camera').then(setIsGranted), []);

  useEffect(() => {
    if (!isRefused || appState !== 'active') return;
    void hasPermission('camera').then((answer) => setIsGranted(answer === 'authorized'));
  }, [isRefused, appState]);

  if (isGranted) return children;
  const screen = (
    <ScanSetupScreen
      title={vbcLocalization('vbc_camera_permission_title')}
      subtitle={isRefused ? vbcLocalization('vbc_camera_permission_description') : undefined}
      svgSource={getVbcPrivacyCameraAsset(gender)}
      footer={
        isRefused && (
          <RivuzeButtonTextStandard
            title={vbcLocalization('vbc_open_settings')}
            testID="openSettings"
            onPress={() => void goToSettingsPage()}
          />
        )
      }
    />
  );
  if (isRefused) return screen;
  // Delayed, so that people who have allowed the camera before don't see this flash by.
  return <DeferredTimeRendering delayMs={rivuzeDurations.layout}>{screen}</DeferredTimeRendering>;
}
