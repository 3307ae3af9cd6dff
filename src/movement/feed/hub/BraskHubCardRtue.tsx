import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { IconMovementActive, RivuzeDomainHubCard } from '#home/cards';
import { braskMetrics } from '#movement/for-workouts';
import { describeError, range } from '#platform/utilities';
import { PlayCircle } from '#ui/media-player';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  subjectColors,
} from '#ui/tokens';

import { recommendationActions, TIMES_PER_WEEK } from '../../assessments/correctives';
import { log } from '../../base/log';
import { toPlayable } from '../../pages/landing/NextUpCarousel';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { RivuzeSkeletonLoadingCircle } from '../../views/controls';
import { BraskHeroScore } from '../../views/scores';
import type { BraskHubProps } from './getBraskHubPropsFromStatumState';

const { getString } = braskLocalization;

function openDomainPage() {
  braskMetrics.recordCounter('braskHubCardRtuePressed', 'Count', 1);
  braskAnalyticsEventLogger.logAnalyticsEvent('brask_hub_rtue_press');
  navigate('BraskMainPageWrapper', { pageToShow: 'DomainPage' });
}

/** Plays this week's set. If its films aren't known, the domain page has to load them first. */
function exercise({ correctiveExercises: set, correctiveExercisesMedia: media }: BraskHubProps) {
  const playable = set && media && toPlayable(set, media);
  if (!playable?.playlist.length) {
    openDomainPage();
    return;
  }
  braskMetrics.recordCounter('braskHubCardExercisePressed', 'Count', 1);
  braskAnalyticsEventLogger.logAnalyticsEvent('brask_hub_exercise_press');
  navigate('BraskMediaPlayer', {
    ...playable,
    contentType: 'BRASK_CORRECTIVES',
    backOnEnd: true,
    onSessionEnd: () => {
      recommendationActions
        .onCorrectiveSessionEnded()
        .catch((error: unknown) => log.error(`The set isn't ended: ${describeError(error)}`));
    },
  });
}

function Adherence({ count }: { count: number }) {
  return (
    <View
      accessible
      aria-label={getString('hub_card_adherence', { done: count, goal: TIMES_PER_WEEK })}
      style={styles.circles}
    >
      {range(0, TIMES_PER_WEEK).map((place) => (
        <View key={place} style={[styles.circle, place < count && styles.filled]} />
      ))}
    </View>
  );
}

/** Shows the latest score, and how often the person has exercised this week. */
export function BraskHubCardRtue(props: BraskHubProps & { hasFailed?: boolean }) {
  const { sessionDataResults, adherenceCountThisWeek: count, hasFailed = false } = props;
  const newest = sessionDataResults?.[0];

  return (
    <RivuzeDomainHubCard
      testID="brask-domain-hub-rtue"
      header={getString('hub_card_title')}
      headerIcon={IconMovementActive}
      onPress={openDomainPage}
    >
      {hasFailed ? (
        <RivuzeText role="alert" style={styles.failure}>
          {getString('domain_page_load_failed')}
        </RivuzeText>
      ) : (
        <View style={styles.row}>
          <View style={styles.score}>
            <RivuzeSkeletonLoadingCircle width={SCORE_WIDTH} loading={!newest}>
              {newest && (
                <BraskHeroScore
                  score={newest.sessionSummary.totalScore}
                  width={SCORE_WIDTH}
                  scoreFontSize={40}
                />
              )}
            </RivuzeSkeletonLoadingCircle>
          </View>
          <View style={styles.week}>
            <Pressable
              role="button"
              aria-label={getString('hub_card_daily_exercise')}
              onPress={() => exercise(props)}
              style={({ pressed }) => pressed && styles.pressed}
            >
              <PlayCircle />
            </Pressable>
            <RivuzeText style={styles.label}>{getString('hub_card_daily_exercise')}</RivuzeText>
            <View style={styles.circles}>{count !== undefined && <Adherence count={count} />}</View>
          </View>
        </View>
      )}
    </RivuzeDomainHubCard>
  );
}

const SCORE_WIDTH = 148;
const WEEK_WIDTH = 90;
const CIRCLES_HEIGHT = 30;
const CIRCLE_SIZE = 18;

const styles = StyleSheet.create({
  failure: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  score: { width: SCORE_WIDTH },
  week: { width: WEEK_WIDTH, alignItems: 'center', gap: rivuzeSpacing.tiny },
  pressed: { opacity: disabledOpacity },
  label: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800, textAlign: 'center' },
  circles: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
    height: CIRCLES_HEIGHT,
  },
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderWidth: 2,
    borderRadius: CIRCLE_SIZE / 2,
    borderColor: rivuzeColorsV2.core600,
  },
  filled: { borderColor: subjectColors.movement, backgroundColor: subjectColors.movement },
});
