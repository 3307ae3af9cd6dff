import { StyleSheet, View } from 'react-native';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeFonts, rivuzeSpacing } from '#ui/tokens';

import { ClinicalAccuracyFeedCard } from '../feed/home/promos/ClinicalAccuracyFeedCard';
import { EducationCard } from '../feed/home/promos/EducationCard';
import { NewUserFeedCard } from '../feed/home/promos/NewUserFeedCard';
import { WHRLaunchFeedCard } from '../feed/home/promos/WHRLaunchFeedCard';
import { vbcLocalization } from '../strings';

export default function WIPDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="VBC - UX WIP" headerMode="Scrolling">
      <View style={styles.content}>
        <RivuzeText role="heading" style={styles.title}>
          Domain Feed Cards
        </RivuzeText>
        {(['WHR', 'BMI', 'BFRanges'] as const).map((cardType) => (
          <WHRLaunchFeedCard key={cardType} cardType={cardType} />
        ))}
        <ClinicalAccuracyFeedCard
          testId="testClinical"
          hideFooterOverflow
          headerText={vbcLocalization('feed_clinical_title')}
          footerLinkText={vbcLocalization('feed_clinical_cta')}
        />
        <NewUserFeedCard />
        {(['Accuracy', 'BMI', 'Privacy', 'Importance'] as const).map((cardType) => (
          <EducationCard key={cardType} cardType={cardType} />
        ))}
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: rivuzeSpacing.medium },
  title: { ...rivuzeFonts.h3, margin: rivuzeSpacing.base },
});
