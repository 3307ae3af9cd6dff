import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageParams } from '#core/navigation';
import {
  dadeAnalyticsEventLoggerClient as analytics,
  isCachedPfpVersionAtLeast,
} from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';
import { useUserProfileData } from '#platform/persons';
import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors, rivuzeFontsV2 as fonts, rivuzeSpacing } from '#ui/tokens';

import { BaseIntakePage } from '../BaseIntakePage';
import { useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { AfterSession } from '../pages/AfterSession';
import { getShownValue } from './goalMetrics';
import {
  getHeaderImageSrcBeforeBeta3,
  getHeaderImageSrcFromBeta3,
  PHOTO_ASPECT_RATIO,
} from './goalPictures';
import { getMetricDetailsGoalImageText } from './goalTexts';
import { MetricDetailsBeta2 } from './MetricDetails';
import { MetricDetailsWidget } from './MetricDetailsWidget';
import { ResultsEducation } from './ResultsEducation';
import { useGoalMetrics } from './useGoalMetrics';
import { useNormalRange } from './useNormalRange';

type ResultsPageProps = Pick<IntakePageProps, 'abortIntakeFlow' | 'updateIntakeStep'>;

interface ResultsLayoutProps extends ResultsPageProps {
  goal: OutcomeGoalTypeEnum;
  imageSrc: Picture;
  children: ReactNode;
}

function ResultsLayout(props: ResultsLayoutProps) {
  const { goal, imageSrc, abortIntakeFlow, updateIntakeStep } = props;
  const { refreshUserProfile } = useUserProfileData();

  const begin = useEffectEvent(() => {
    // The normal ranges depend on the profile, which reports its own failures.
    void refreshUserProfile();
    analytics.logResultsPageVisit(goal);
  });
  useEffect(() => begin(), []);

  return (
    <BaseIntakePage
      imageSrc={imageSrc}
      imageAspectRatio={PHOTO_ASPECT_RATIO}
      headlineText={getString('intake_results_image_headline_text')}
      body={<RivuzeText style={styles.imageText}>{getMetricDetailsGoalImageText(goal)}</RivuzeText>}
      onClose={() => {
        analytics.logExitFromResultsPage(goal);
        abortIntakeFlow();
      }}
      actionButtonTextKey="results_end_page_button_text"
      onPressActionButton={() => {
        analytics.logProceedsFromResultsPage(goal);
        updateIntakeStep({ step: 'BENCHMARK_RESULTS_PAGE' });
      }}
    >
      {props.children}
      <View style={styles.education}>
        <ResultsEducation goal={goal} />
      </View>
    </BaseIntakePage>
  );
}

function IntakeDadeResultsBeta3(props: ResultsPageProps) {
  const goal = useIntakeFlow().safeGetSelectedGoal();
  const { sex } = useUserProfileData().userProfile;

  return (
    <ResultsLayout {...props} goal={goal} imageSrc={getHeaderImageSrcFromBeta3(goal, sex)}>
      <MetricDetailsWidget goal={goal} inMiniResults={false} />
    </ResultsLayout>
  );
}

function PFPDadeResultsBeta2(props: ResultsPageProps) {
  const goal = useIntakeFlow().safeGetSelectedGoal();
  const metrics = useGoalMetrics(goal);
  const { from, to } = useNormalRange(goal);

  return (
    <ResultsLayout {...props} goal={goal} imageSrc={getHeaderImageSrcBeforeBeta3(goal)}>
      <MetricDetailsBeta2
        goal={goal}
        value={metrics && getShownValue(metrics)}
        unit={metrics?.goalMetric.metricUnit}
        bodyFatPercentageRangeLow={from}
        bodyFatPercentageRangeHigh={to}
      />
    </ResultsLayout>
  );
}

/** Shows the measurement of the person's goal, as their starting point. */
export function IntakeDadeResults(props: ResultsPageProps) {
  const { sessionIdToWaitFor } = usePageParams<'FitnessIntakeFlow'>();

  return (
    <AfterSession sessionId={sessionIdToWaitFor} onClose={props.abortIntakeFlow}>
      {isCachedPfpVersionAtLeast('BETA 3') ? (
        <IntakeDadeResultsBeta3 {...props} />
      ) : (
        <PFPDadeResultsBeta2 {...props} />
      )}
    </AfterSession>
  );
}

const styles = StyleSheet.create({
  imageText: { ...fonts.base, color: colors.coreWhite, textAlign: 'center' },
  education: { alignItems: 'center', marginTop: rivuzeSpacing.small },
});
