import { Alert, Button } from 'react-native';

import { debugNavigate, navigate } from '#core/navigation';
import { describeError } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { rivuzeColorsV2 } from '#ui/tokens';

import { deleteVoiceProfileFromStorage, hasVoiceProfileInStorage } from '../../data/profile';
import {
  checkExistence,
  deleteModel,
  findLocation,
  getUrl,
  getUrlAndDownload,
  getUrlsAndDownload,
} from './voice-models/modelActions';

async function deleteVoiceProfile(): Promise<void> {
  try {
    // The deletion also succeeds if there is no profile.
    const wasFound = await hasVoiceProfileInStorage();
    const isGone = await deleteVoiceProfileFromStorage();
    Alert.alert(
      wasFound && isGone
        ? 'Voice profile deleted!'
        : 'Voice profile deletion is not successful. Maybe it cannot be found?',
    );
  } catch (error) {
    Alert.alert(`Error deleting voice profile: ${describeError(error)}`);
  }
}

/** The action reports its failure itself. */
const start = (action: () => Promise<unknown>) => () => void action().catch(() => {});

const BUTTONS: Record<string, () => void> = {
  'View sessions': () => navigate('VBMLandingPage'),
  'TELVO Session Debug Page': () => debugNavigate('VbmTelvoSessionDebugPage'),
  'Delete voice profile': () => void deleteVoiceProfile(),
  'Navigate to VBMLandingHub for Labs': () => navigate('VBMLandingHubForLabs'),
  'Navigate to VBMLandingHub for Insights': () => navigate('VBMLandingHubForInsights'),
  'Get ARVEX asset URL': start(() => getUrl()),
  'Get ARVEX asset URL and download from Coldra': start(getUrlAndDownload),
  'Check if ARVEX asset exists locally': start(checkExistence),
  'Return location of ARVEX asset on local device': start(findLocation),
  'Delete ARVEX asset from local device': start(deleteModel),
  'Get ARVEX asset URLs and download from Coldra multiple assets': start(getUrlsAndDownload),
};

export default function VerrinDebugPages() {
  return (
    <RivuzeDeveloperPage title="Verrin debug pages">
      {Object.entries(BUTTONS).map(([title, onPress]) => (
        <Button key={title} color={rivuzeColorsV2.brand600} title={title} onPress={onPress} />
      ))}
    </RivuzeDeveloperPage>
  );
}
