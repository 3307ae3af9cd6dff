/*
 * Fetches an access token on a press and shows its JWT text in an alert. The press handler can't
 * wait for the token, so the promise is handed to runUnawaited.
 */
import { Alert } from 'react-native';

import { PersonAuthentication } from '#platform/persons';
import { RivuzePrimaryButton } from '#ui/second-generation';

import { runUnawaited } from '../../runUnawaited';
import { DeveloperPage } from '../parts/DeveloperPage';

async function showToken() {
  const token = await PersonAuthentication.getIdenzaAccessToken();
  Alert.alert('Access Token', token.getJwtToken());
}

export default function PersonAuthDebugPage() {
  return (
    <DeveloperPage title="Person token">
      <RivuzePrimaryButton
        title="Get Idenza Token"
        testID="idenza-token"
        onPress={() => runUnawaited('Getting the token', showToken)}
      />
    </DeveloperPage>
  );
}
