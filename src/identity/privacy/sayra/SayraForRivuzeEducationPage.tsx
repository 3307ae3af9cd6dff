import { StyleSheet, View } from 'react-native';

import { PageHeader } from '#identity/verification';
import { SettingSection, SettingSectionItem } from '#ui/lists';
import { rivuzeSpacing } from '#ui/tokens';

import { PrivacyPageContainer } from '../parts/PrivacyPageContainer';
import { IcoLabCoinActivity, IcoLabCoinSleep, IcoLabCoinVbc, IcoLabCoinVbm } from '../pictures';
import { getString } from '../strings';

const SUBJECTS = [
  { subject: 'activity', icon: IcoLabCoinActivity },
  { subject: 'sleep', icon: IcoLabCoinSleep },
  { subject: 'tone', icon: IcoLabCoinVbm },
  { subject: 'body', icon: IcoLabCoinVbc },
] as const;

export default function SayraForRivuzeEducationPage() {
  return (
    <PrivacyPageContainer pageTitle={getString('settings_sayra_privacy_title')}>
      <View style={styles.gutters}>
        <PageHeader
          title={getString('sayra_education_title')}
          instructions={getString('sayra_education_text')}
        />
      </View>
      <SettingSection title={getString('sayra_education_section_title')}>
        {SUBJECTS.map(({ subject, icon }) => (
          <SettingSectionItem
            key={subject}
            name={getString(`sayra_education_${subject}`)}
            description={getString(`sayra_education_${subject}_question`)}
            icon={icon}
          />
        ))}
      </SettingSection>
    </PrivacyPageContainer>
  );
}

const styles = StyleSheet.create({ gutters: { paddingHorizontal: rivuzeSpacing.outsideGutter } });
