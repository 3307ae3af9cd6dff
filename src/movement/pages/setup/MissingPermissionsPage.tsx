/*
 * Sends the person to the phone's settings and reads the camera permission again on return,
 * leaving the page once it is granted.
 */
import { useEffect } from 'react';

import { usePageHandle, usePageParams } from '#core/navigation';
import { goToAppDetailsSettings } from '#native';
import { perfPageAnalysis } from '#platform/metrics';
import { useAppState } from '#platform/utilities';

import { braskLocalization } from '../../strings';
import { TutorialButtonPrimary } from '../../views/controls';
import { checkCameraPermission } from './cameraPermission';
import { pickPerson, setupCamera } from './pictures';
import { SetupScreen } from './SetupScreen';

const { getString } = braskLocalization;

/** Shown after the camera was refused. It closes when the person has allowed it in the settings. */
function MissingPermissionsPage() {
  const { goBack } = usePageHandle();
  const appState = useAppState();

  // Runs on mount and after each change of the app state. Going to the settings puts the app in
  // the background, so coming back makes it active again and starts a new check. That check never
  // opens a prompt, and while the answer is still no, the page simply stays.
  useEffect(() => {
    if (appState !== 'active') return;
    void checkCameraPermission().then((isGranted) => isGranted && goBack());
  }, [appState, goBack]);

  return (
    <SetupScreen
      title={getString('missing_permissions_title')}
      subtitle={getString('missing_permissions_text')}
      picture={pickPerson(setupCamera)}
      footer={
        <TutorialButtonPrimary
          title={getString('missing_permissions_button')}
          onPress={goToAppDetailsSettings}
        />
      }
    />
  );
}

export default perfPageAnalysis('MissingPermissionsPage', usePageParams)(MissingPermissionsPage);
