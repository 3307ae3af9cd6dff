import { navigate } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { RivuzeListItem, SettingSection } from '#ui/lists';
import { RivuzeText } from '#ui/text';

import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';

// The pages that need no code or PIN.
const PAGES = [
  'HealthDataPage',
  'PrivacyEducationPage',
  'SayraPrivacyPage',
  'SayraForRivuzeEducationPage',
  'PrivacyDataDownloadSuccessPage',
  'PrivacyOTPTooManyAttemptsPage',
] as const;

export default function PrivacyDebugPages() {
  const slice = useStoreSelector((state) => state.privacyDomain);

  return (
    <PrivacyPageContainer pageTitle="Privacy">
      {PAGES.map((name) => (
        <RivuzeListItem key={name} name={name} onPress={() => navigate(name)} />
      ))}
      <SettingSection title="Store" usePadding>
        <RivuzeText>{JSON.stringify(slice, null, 2)}</RivuzeText>
      </SettingSection>
    </PrivacyPageContainer>
  );
}
