/*
 * Shows the application id that remote configuration uses and lets a developer replace it. The
 * picker and the text field edit the same state, so a stage's id can be picked and then changed by
 * hand. Nothing is stored until the button is pressed and the alert confirmed.
 */
import { useEffect, useState } from 'react';
import { Alert } from 'react-native';

import { NativePicker } from '#native/picker';
import { RemoteConfiguration } from '#platform/configuration';
import { buildSettings } from '#platform/utilities';
import { RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { runUnawaited } from '../../runUnawaited';
import { DeveloperPage } from '../parts/DeveloperPage';
import { Heading, Note } from '../parts/texts';

/**
 * Each label is part of a setting's name: "Beta" reads remoteConfigurationBetaAppId.
 */
function listStages() {
  return (['Beta', 'Gamma', 'Prod'] as const).map((label) => ({
    label,
    value: buildSettings.get(`remoteConfiguration${label}AppId`),
  }));
}

function askToSet(appId: string | undefined) {
  // Neither an id that is still being retrieved nor an emptied field can be set; the press then
  // does nothing.
  if (!appId) return;
  // Holds on to the id that was current at the press.
  const set = () =>
    runUnawaited('The application id', () =>
      RemoteConfiguration.setRemoteConfigurationAppId(appId),
    );
  Alert.alert(
    'Restart Required',
    'Will set the Tavrel AppId, and clear the last sync time. You must force-close the app to use the new Tavrel AppId',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Set AppId', onPress: set },
    ],
    { cancelable: true },
  );
}

export default function RemoteConfigurationDebugPage() {
  const [stages] = useState(listStages);
  const [appId, setAppId] = useState<string>();

  useEffect(() => {
    runUnawaited('The application id', async () => {
      const current = await RemoteConfiguration.getRemoteConfigurationAppId();
      // The stored id may arrive after the developer has picked or typed one, and must not replace
      // it. Only undefined or null gives way, so a field emptied meanwhile stays empty.
      setAppId((chosenMeanwhile) => chosenMeanwhile ?? current);
    });
  }, []);

  return (
    <DeveloperPage title="Remote configuration">
      <Heading>Configure App ID</Heading>
      <NativePicker
        accessibilityLabel="Stage"
        items={stages}
        selectedValue={appId}
        onValueChange={setAppId}
      />
      <RivuzeText>AppId</RivuzeText>
      <RivuzeDeveloperTextField
        multiline
        label="AppId"
        value={appId ?? 'Retrieving...'}
        onChangeText={setAppId}
      />
      <Note>
        Configure the AppId used by RemoteConfiguration (Tavrel). The app must be restarted for this
        to take effect - and the effect persists until it is cleared here
      </Note>
      <RivuzePrimaryButton
        title="Set AppId"
        testID="setRemoteConfigurationButton"
        onPress={() => askToSet(appId)}
      />
    </DeveloperPage>
  );
}
