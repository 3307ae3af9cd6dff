import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { popTo, usePageParams } from '#core/navigation';
import { usePfpDomain } from '#fitness-plan';
import { formatShortDate, getCurrentLocalDateStr } from '#fitness-plan/base';
import { getCurrentWeekOfPlan, getPlanGoal } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { useSessionResult } from '#movement';
import { useUserProfileData } from '#platform/persons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors, rivuzeFontsV2 as fonts } from '#ui/tokens';

import { BaseIntakePage } from './BaseIntakePage';
import { getHeaderImageSrcFromBeta3, PHOTO_ASPECT_RATIO } from './goals/goalPictures';
import { MetricDetailsWidget } from './goals/MetricDetailsWidget';
import { ResultsEducation } from './goals/ResultsEducation';
import { IntakeErrorPage } from './pages/IntakeErrorPage';
import { IntakeLoadingAnimation } from './pages/IntakeLoadingAnimation';

interface ResultsProps {
  onClose: () => void;
}

const Loading = () => <IntakeLoadingAnimation text={getString('loading_mini_results_page')} />;

function MiniResults({ onClose }: ResultsProps) {
  const goal = usePfpDomain(getPlanGoal);
  const week = usePfpDomain(getCurrentWeekOfPlan);
  const { userProfile, refreshUserProfile } = useUserProfileData();

  // The normal ranges depend on the profile.
  const refresh = useEffectEvent(() => void refreshUserProfile());
  useEffect(() => refresh(), []);

  if (!goal || week === undefined) return <Loading />;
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
      onClose={onClose}
    >
      <MetricDetailsWidget goal={goal} inMiniResults />
      <ResultsEducation goal={goal} />
    </BaseIntakePage>
  );
}

/**
 * Waits for the session's result, as the newest result until then is that of an earlier session.
 */
function ResultsOfSession(props: ResultsProps & { sessionId: string; onTryAgain: () => void }) {
  const { sessionId, onTryAgain, onClose } = props;
  const { status } = useSessionResult(sessionId);

  if (status === 'awaited') return <Loading />;
  if (status === 'failed') return <IntakeErrorPage onTryAgain={onTryAgain} onClose={onClose} />;
  return <MiniResults onClose={onClose} />;
}

/** The hub is usually beneath this page, and keeps its own way back. */
const close = () => popTo('FitnessHubPage');

/** Shows the result of a measurement that a running plan has asked for. */
export default function PfpMiniResultsPage() {
  const { sessionIdToWaitFor } = usePageParams<'PfpMiniResultsPage'>();
  const [attempt, setAttempt] = useState(0);

  if (!sessionIdToWaitFor) return <MiniResults onClose={close} />;
  return (
    <ResultsOfSession
      key={attempt}
      sessionId={sessionIdToWaitFor}
      onTryAgain={() => setAttempt(attempt + 1)}
      onClose={close}
    />
  );
}

const styles = StyleSheet.create({
  subheader: { ...fonts.base, color: colors.coreWhite, textAlign: 'center' },
});
