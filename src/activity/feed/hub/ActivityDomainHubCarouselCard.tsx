import { StyleSheet, View } from 'react-native';

import {
  extractBiometricValue,
  useExpectsBandBiometrics,
  useIsCustomActivityWeeklyScoreGoalsEnabled,
  type ActivitySummarySchemaWeek,
  type ActivitySummarySchemaWeekBiometricActivityScore as WeekScore,
} from '#activity/data';
import { useManualActivityModal } from '#activity/sessions';
import { activityLocalization } from '#activity/strings';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { IconActivityActive, RivuzeDomainHubCard, RivuzeDomainHubMetric } from '#home/cards';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ActivityMiniScoreCircle } from '../ActivityMiniScoreCircle';
import { usePresentPeriods, useWatchedSummary } from '../useWatchedSummary';
import { ActivityDomainHubCarouselNoActivity } from './ActivityDomainHubCarouselNoActivity';
import { openDay, openWeek } from './openFromHub';

const { getString } = activityLocalization;

function describeProgress(score: WeekScore | null, isCustom: boolean): string {
  if (!score) return getString('activity_domain_hub_card_failed');
  const points = score.getRemainingPoints(isCustom);
  if (points <= 0) return getString('activity_domain_hub_card_goal_reached');

  // After the first goal, "to go" would sound as if it hadn't been reached.
  const aim = score.getLastCompletedGoal(isCustom) ? 'next_goal' : 'go';
  return getString(`activity_domain_hub_card_points_to_${aim}`, { count: points });
}

function Week(props: { summary: ActivitySummarySchemaWeek | null; isLoading: boolean }) {
  const { summary, isLoading } = props;
  const isCustom = useIsCustomActivityWeeklyScoreGoalsEnabled();
  const score = interimExtractFeatureAttributeValueOrNull(summary?.biometrics.ActivityScore);

  return (
    <View style={styles.row}>
      <View style={styles.wide}>
        <RivuzeFixedSkeletonLoading
          loading={!summary && isLoading}
          width={2 * rivuzeSpacing.xxl}
          height={rivuzeSpacing.base}
        >
          <RivuzeText style={styles.statement}>{describeProgress(score, isCustom)}</RivuzeText>
        </RivuzeFixedSkeletonLoading>
      </View>
      <View style={styles.narrow}>
        <ActivityMiniScoreCircle
          testID="activity-hub-week"
          points={score?.getDisplayTotalPoints(true) ?? null}
          goal={score?.getFirstOrCustomGoal(isCustom)}
          miniCircleForm="domain-counter-ring"
          onPress={openWeek}
        />
      </View>
    </View>
  );
}

function Today({ hasBand }: { hasBand: boolean }) {
  const { summary } = useWatchedSummary(usePresentPeriods().today);
  const read = (name: 'ActivityScore' | 'Steps' | 'Calories') =>
    summary && (extractBiometricValue(summary, name) ?? 0);
  const figures = hasBand
    ? ([
        ['pinned_biometric_steps_footer', read('Steps')],
        ['pinned_biometric_calories_footer', read('Calories')],
      ] as const)
    : ([['activity_domain_hub_card_workouts', summary?.workouts?.length]] as const);

  return (
    <View style={styles.today}>
      <RivuzeText style={styles.label}>{getString('activity_domain_hub_card_today')}</RivuzeText>
      <View style={styles.figures}>
        {[['activity_domain_hub_card_points', read('ActivityScore')] as const, ...figures].map(
          ([label, value]) => (
            <RivuzeDomainHubMetric
              key={label}
              label={getString(label)}
              data={{ value, unit: 'COUNT' }}
            />
          ),
        )}
      </View>
    </View>
  );
}

/**
 * Shows the week's progress to its goal, and today's figures. Without a band or a workout, it's an
 * invitation.
 */
export function ActivityDomainHubCarouselCard() {
  const week = useWatchedSummary(usePresentPeriods().thisWeek);
  const hasBand = useExpectsBandBiometrics();
  // The form belongs to this component, as the first workout removes the invitation while the form
  // is still closing.
  const form = useManualActivityModal();
  const isEmpty = !hasBand && week.summary?.workouts?.length === 0;

  return (
    <>
      <RivuzeDomainHubCard
        testID="activity-hub-card"
        header={getString('activity_domain_hub_ingress_title')}
        headerIcon={IconActivityActive}
        onPress={openDay}
      >
        {isEmpty ? (
          <ActivityDomainHubCarouselNoActivity
            onAdd={form.toggleCreateOrUpdateActivityModalVisible}
          />
        ) : (
          <View style={styles.column}>
            <Week {...week} />
            <Today hasBand={hasBand} />
          </View>
        )}
      </RivuzeDomainHubCard>
      {form.renderCreateOrUpdateActivityModal()}
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  wide: { flex: 2 },
  narrow: { flex: 1, alignItems: 'flex-end' },
  statement: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  today: {
    gap: rivuzeSpacing.small,
    paddingTop: rivuzeSpacing.base,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: rivuzeColorsV2.core400,
  },
  label: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.core800 },
  figures: { flexDirection: 'row', justifyContent: 'space-around' },
});
