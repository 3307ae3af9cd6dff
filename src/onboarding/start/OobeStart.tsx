import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { getStoredAccessoryDeviceInformation } from '#connectivity/accessory';
import { rivuzeLifecycleManager } from '#core/lifecycle';
import {
  cachedOobeVideoAssets,
  OOBEPageContainer,
  OobeWaitingPage,
  SignOutContainer,
} from '#onboarding/frame';
import {
  getChosenDeviceName,
  getOobeSavedProfile,
  loadOobeData,
  logFailure,
  refreshOOBEFeature,
  setSelectedDeviceName,
} from '#onboarding/progress';
import { describeError, executeWithTimeout, Log } from '#platform/utilities';
import { RivuzeFullPageErrorMessage } from '#ui/pages';

import { restoreOobeStack } from '../restore/restoreOobeStack';
import { useOnboardingStack, type OnboardingStack } from './useOnboardingStack';

interface OobeStartProps {
  setOobeRouteKey: (stack: OnboardingStack) => void;
}

function fetchAhead(): void {
  // This failure is ignored, as the page with the video handles it.
  cachedOobeVideoAssets().catch(() => {});
  refreshOOBEFeature().catch(logFailure('Refreshing the treatments'));
}

async function findRoutes(): Promise<string[]> {
  // This read also copies the information to the store, where the pages need it.
  await getStoredAccessoryDeviceInformation();
  const profile = await getOobeSavedProfile();
  await loadOobeData();
  setSelectedDeviceName(await getChosenDeviceName());
  return restoreOobeStack(profile);
}

/**
 * Restores the onboarding stack from the stored progress. This page isn't part of the new stack.
 */
export function OobeStart({ setOobeRouteKey }: OobeStartProps) {
  const stack = useOnboardingStack();
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    let isShown = true;

    async function start() {
      const routes = await executeWithTimeout(findRoutes);
      if (!isShown) return;
      stack.reset(routes);
      if (rivuzeLifecycleManager.getCurrentState() !== 'oobeStart') {
        rivuzeLifecycleManager.notifyOobeStart();
      }
    }

    setOobeRouteKey(stack);
    fetchAhead();
    start().catch((error: unknown) => {
      Log.error('OobeStartMounted', `Error in starting Oobe. ${describeError(error)}`);
      setHasFailed(true);
    });
    return () => void (isShown = false);
  }, [stack, setOobeRouteKey]);

  if (!hasFailed) return <OobeWaitingPage />;
  return (
    <OOBEPageContainer
      contentStyleOverride={styles.withoutGutters}
      renderFooter={() => <SignOutContainer />}
    >
      <RivuzeFullPageErrorMessage onPressTryAgain={() => stack.reset(['Start'])} />
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({ withoutGutters: { paddingHorizontal: 0 } });
