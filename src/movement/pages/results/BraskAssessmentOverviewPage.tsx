import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageParams } from '#core/navigation';
import { perfPageAnalysis } from '#platform/metrics';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization, type BraskStringKey } from '../../strings';
import { BraskHealthDisclaimer, BraskImprovingYourMovement } from '../../views/explanations';
import { BraskScoreRangesEducation } from '../../views/scores';
import { BraskInsightHighestScore } from './widgets';

const { getString } = braskLocalization;

interface ExplanationProps {
  title: BraskStringKey;
  text: BraskStringKey;
}

const Explanation = ({ title, text }: ExplanationProps) => (
  <>
    <RivuzeText role="heading" aria-level={2} style={styles.title}>
      {getString(title)}
    </RivuzeText>
    <RivuzeText style={rivuzeFontsV2.paragraphBase}>{getString(text)}</RivuzeText>
  </>
);

const BraskBackedByScience = () => (
  <View style={styles.section}>
    <Explanation title="backed_by_science_title" text="backed_by_science_text" />
  </View>
);

const BraskFtueMovementPreview = () => (
  <View style={[styles.section, styles.preview]}>
    <View style={styles.previewTexts}>
      <Explanation title="movement_assessment_title" text="movement_preview_text" />
    </View>
    <BraskInsightHighestScore width={PICTURE_SIZE} height={PICTURE_SIZE} />
  </View>
);

/** Explains what the movement score is, and how it's calculated. */
function BraskAssessmentOverviewPage() {
  const { latestUserScore } = usePageParams<'BraskAssessmentOverviewPage'>();
  useEffect(
    () => braskAnalyticsEventLogger.logViewNavigation('brask_assessment_overview_page'),
    [],
  );

  return (
    <RivuzeNavigationScrollingChildPage
      testID="brask-assessment-overview-page"
      title={getString('movement_score_title')}
      shouldRenderSyncSpinner={false}
    >
      <BraskScoreRangesEducation latestUserScore={latestUserScore} />
      <BraskImprovingYourMovement />
      <BraskBackedByScience />
      <BraskFtueMovementPreview />
      <BraskHealthDisclaimer containerStyle={styles.lineAbove} />
    </RivuzeNavigationScrollingChildPage>
  );
}

export default perfPageAnalysis(
  'BraskAssessmentOverviewPage',
  usePageParams,
)(BraskAssessmentOverviewPage);

const PICTURE_SIZE = 104;

const lineAbove = { borderTopWidth: 1, borderColor: rivuzeColorsV2.core400 };

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.small, padding: rivuzeSpacing.outsideGutter },
  title: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
  preview: {
    ...lineAbove,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: rivuzeColorsV2.core100,
  },
  previewTexts: { flex: 1, gap: rivuzeSpacing.small },
  lineAbove,
});
