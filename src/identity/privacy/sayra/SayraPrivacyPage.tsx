import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { NativePicture } from '#native/picture';
import { buildSettings } from '#platform/utilities';
import { parseTypesafeSettingsMenuManifest } from '#settings/framework';
import { SettingSection } from '#ui/lists';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { OfflineNotices } from '../parts/OfflineNotices';
import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';
import { PrivacyLink } from '../parts/settingRows';
import { usePrivacySettings } from '../parts/usePrivacySettings';
import { SayraAsset2 } from '../pictures';
import { getString } from '../strings';
import { SayraSettingRows } from './SayraSettingRows';
import { useSayraFacts } from './useSayraFacts';

const PICTURE_SIZE = 88;

const sayraPageManifest = { SayraPrivacyPage: ['NocturoSayraSettingsSlot'] } as const;
const Menu = parseTypesafeSettingsMenuManifest(sayraPageManifest).forPageId('SayraPrivacyPage');

function openShortcutsHelp() {
  const customPallikUrl = `${buildSettings.get('customerHelpUrl')}?nodeId=better-with-sayra`;
  navigate('SettingsHelpPage', { customPallikUrl });
}

interface IntroductionProps {
  text: string;
  picture: ReactNode;
  onLearnMore: () => void;
}

function Introduction({ text, picture, onLearnMore }: IntroductionProps) {
  return (
    <View style={styles.introduction}>
      <View style={styles.words}>
        <RivuzeText>{text}</RivuzeText>
        <PrivacyLink text={getString('sayra_learn_more')} onLinkPressed={onLearnMore} />
      </View>
      {picture}
    </View>
  );
}

function BetterWithSayraSection() {
  return (
    <SettingSection title={getString('sayra_deep_links_section_title')}>
      <Introduction
        text={getString('better_with_sayra_description_text')}
        picture={
          <NativePicture
            kind="vector"
            resizeMode="contain"
            uri={buildSettings.get('sayraLogoAddress')}
            style={styles.logo}
          />
        }
        onLearnMore={openShortcutsHelp}
      />
      <Menu>
        <Menu.Slot slotName="NocturoSayraSettingsSlot" />
      </Menu>
    </SettingSection>
  );
}

export default function SayraPrivacyPage() {
  const page = usePrivacySettings('SayraPrivacyPage');
  const { hasVoicePin, displayPinTimeOut, hasBedsideDevice } = useSayraFacts();

  return (
    <PrivacyPageContainer pageTitle={getString('settings_sayra_privacy_title')} {...page.pull}>
      <OfflineNotices page={page} />
      {hasBedsideDevice && <BetterWithSayraSection />}
      <SettingSection title={getString('privacy_section_title')}>
        <Introduction
          text={getString('access_health_data_description_text')}
          picture={<SayraAsset2 width={PICTURE_SIZE} height={PICTURE_SIZE} />}
          onLearnMore={() => navigate('SayraForRivuzeEducationPage')}
        />
        {page.settings && hasVoicePin !== undefined ? (
          <SayraSettingRows
            page={page}
            hasVoicePin={hasVoicePin}
            displayPinTimeOut={displayPinTimeOut}
          />
        ) : (
          !page.hasFailed && (
            <View style={styles.loading}>
              <RivuzeActivityIndicator />
            </View>
          )
        )}
      </SettingSection>
    </PrivacyPageContainer>
  );
}

const styles = StyleSheet.create({
  introduction: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
  },
  words: { flex: 1 },
  logo: { width: PICTURE_SIZE, height: PICTURE_SIZE },
  loading: { padding: rivuzeSpacing.outsideGutter },
});
