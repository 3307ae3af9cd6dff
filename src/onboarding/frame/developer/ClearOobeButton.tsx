import { Alert } from 'react-native';

import {
  removeStoredAccessory,
  setHasUserSkippedStoredAccessoryPairing,
} from '#connectivity/accessory';
import { clearOobeSavedProfile, logFailure } from '#onboarding/progress';
import { RivuzeSecondaryButton } from '#ui/second-generation';

function clear(): void {
  Promise.all([
    removeStoredAccessory(),
    setHasUserSkippedStoredAccessoryPairing(false),
    clearOobeSavedProfile(),
  ]).catch(logFailure('Clearing onboarding'));
}

function askAndClear(): void {
  Alert.alert(
    'Clear OOBE',
    'Are you sure you want to clear oobe data?\nThis will delete stored accessory and profile',
    [
      { text: 'Yes', onPress: clear },
      { text: 'Cancel', style: 'cancel' },
    ],
  );
}

export function ClearOobeButton({ title }: { title: string }) {
  return <RivuzeSecondaryButton title={title} testID="ClearOobeButton" onPress={askAndClear} />;
}
