import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { braskMetrics } from '#movement/for-workouts';
import { IcoArrowList } from '#ui/icons';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeHeroCardLayout } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { log } from '../../base/log';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { RivuzeSkeletonLoadingCircle } from '../../views/controls';
import {
  BraskDateSinceAssessment,
  BraskHeroScore,
  BraskScoresWidget,
  getSelectedSessionScore,
  type ShownAssessment,
} from '../../views/scores';

const { getString } = braskLocalization;

function HeroScoreCircle({ isLoading, score, results }: ShownAssessment) {
  function onPressAssessmentScore() {
    braskAnalyticsEventLogger.logAnalyticsEvent('brask_domain_page_score_pressed');
    braskMetrics.recordCounter('BraskDomainPage.onPressAssessmentScore', 'Count', 1);
    log.info('Movement score pressed, navigating to overview page');
    // The score of the newest assessment, even if another one is shown.
    const latestUserScore = getSelectedSessionScore(undefined, results);
    navigate('BraskAssessmentOverviewPage', { latestUserScore });
  }

  return (
    <RivuzeSkeletonLoadingCircle width="100%" loading={isLoading}>
      <BraskHeroScore
        score={score}
        scoreFontSize={65}
        circleForm="domain-counter-ring"
        onPressScore={onPressAssessmentScore}
      />
    </RivuzeSkeletonLoadingCircle>
  );
}

interface MovementSummaryProps extends ShownAssessment {
  /** Called before another page opens. */
  onLeave: () => void;
}

function SeeFullResults({ isLoading, selected, onLeave }: MovementSummaryProps) {
  function onSeeFullResultsPress() {
    braskAnalyticsEventLogger.logAnalyticsEvent('brask_domain_page_see_full_results_pressed');
    log.info('See Full Results button pressed');
    onLeave();
    navigate('BraskResultsPage', {
      arrivedFromAssessment: false,
      selectedSessionDataResult: selected,
    });
  }

  return (
    <View style={styles.fullResults}>
      <RivuzeFixedSkeletonLoading loading={isLoading} width={150} height={ARROW_SIZE}>
        <Pressable
          role="button"
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
          onPress={onSeeFullResultsPress}
        >
          <RivuzeText style={styles.linkText}>{getString('see_full_results')}</RivuzeText>
          <IcoArrowList width={ARROW_SIZE} height={ARROW_SIZE} color={rivuzeColorsV2.brand600} />
        </Pressable>
      </RivuzeFixedSkeletonLoading>
    </View>
  );
}

/** Shows the scores of the selected assessment. */
export function MovementSummary(shown: MovementSummaryProps) {
  return (
    <View style={styles.summary}>
      <RivuzeHeroCardLayout
        leftContent={<HeroScoreCircle {...shown} />}
        rightContent={
          <View style={styles.figures}>
            <RivuzeFixedSkeletonLoading
              loading={shown.isLoading}
              width={80}
              height={16}
              loadingContainerStyle={styles.dateBar}
            >
              <BraskDateSinceAssessment dateISO={shown.selected?.dayString ?? null} />
            </RivuzeFixedSkeletonLoading>
            <BraskScoresWidget data={shown.barData} />
          </View>
        }
      />
      <SeeFullResults {...shown} />
    </View>
  );
}

const ARROW_SIZE = 18;

const styles = StyleSheet.create({
  summary: { paddingHorizontal: rivuzeSpacing.outsideGutter, paddingBottom: rivuzeSpacing.small },
  // The last figure extends down beside the link, so that the ring is as high as those of other
  // domains.
  figures: { marginBottom: -(rivuzeFontsV2.capsSmall.lineHeight + rivuzeSpacing.base) },
  dateBar: { alignSelf: 'flex-end' },
  // The link is as narrow as its text, as the figure beside it can be pressed too.
  fullResults: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: minTouchSize },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: rivuzeSpacing.tiny,
    minHeight: minTouchSize,
  },
  linkText: { ...rivuzeFontsV2.capsBase, color: rivuzeColorsV2.brand600 },
  pressed: { opacity: disabledOpacity },
});
