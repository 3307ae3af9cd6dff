import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { popTo, usePageParams } from '#core/navigation';
import { usePfpDomain } from '#fitness-plan';
import { formatShortDate, getCurrentLocalDateStr } from '#fitness-plan/base';
import { getCurrentWeekOfPlan, getPlanGoal } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { useUserProfileData } from '#platform/persons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors, rivuzeFontsV2 as fonts } from '#ui/tokens';

import { BaseIntakePage } from './BaseIntakePage';
import { getHeaderImageSrcFromBeta3, PHOTO_ASPECT_RATIO } from './goals/goalPictures';
import { MetricDetailsWidget } from './goals/MetricDetailsWidget';
import { ResultsEducation } from './goals/ResultsEducation';
import { AfterSession } from './pages/AfterSession';
import { IntakeLoadingAnimation } from './pages/IntakeLoadingAnimation';

/** The hub is usually beneath this page, and keeps its own way back. */
const close = () => popTo('FitnessHubPage');

function MiniResults() {
  const goal = usePfpDomain(getPlanGoal);
  const week = usePfpDomain(getCurrentWeekOfPlan);
  const { userProfile, refreshUserProfile } = useUserProfileData();

  // The normal ranges depend on the profile.
  const refresh = useEffectEvent(() => void refreshUserProfile());
  useEffect(() => refresh(), []);

  if (!goal || week === undefined) {
    return <IntakeLoadingAnimation text={getString('loading_mini_results_page')} />;
  }
  return (
    <BaseIntakePage
      imageSrc={getHeaderImageSrcFromBeta3(goal, userProfile.sex)}
      imageAspectRatio={PHOTO_ASPECT_RATIO}
      headlineText={getString('mini_results_image_headline_text')}
      body={
        <RivuzeText style={styles.subheader}>
          {getString('mini_results_subheader_text', {
            weekNum: String(week),
            monthAndDay: formatShortDate(getCurrentLocalDateStr()),
          })}
        </RivuzeText>
      }
      contentOffset={-73}
      onClose={close}
    >
      <MetricDetailsWidget goal={goal} inMiniResults />
      <ResultsEducation goal={goal} />
    </BaseIntakePage>
  );
}

/** Shows the result of a measurement that a running plan has asked for. */
export default function PfpMiniResultsPage() {
  const { sessionIdToWaitFor } = usePageParams<'PfpMiniResultsPage'>();

  return (
    <AfterSession sessionId={sessionIdToWaitFor} onClose={close}>
      <MiniResults />
    </AfterSession>
  );
}

const styles = StyleSheet.create({
  subheader: { ...fonts.base, color: colors.coreWhite, textAlign: 'center' },
});
