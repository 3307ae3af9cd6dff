import { useContext, useLayoutEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { getString } from '#fitness-plan/strings';
import { IcoInfo } from '#ui/icons';
import { formatFigureShort, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ChartFigureContext } from './ChartFigureContext';
import { getGoalMetricUnit, goalHasModelBasedTarget } from './chartValues';
import type { ProgressDataPoint } from './getWeeklyDataPointsForProgressWidget';
import {
  DadeStaticTargetScores,
  getDadeProgressModelBasedTarget,
  getDadeProgressWidgetStaticRecommendationForGoal,
  getDadeProgressWidgetTitleForGoal,
  getProgressWidgetBottomSheetText,
} from './goalTexts';
import { navigateToMetricDetails } from './navigateToMetricDetails';
import type { GenericPlanInput, TargetPlanInput } from './ProgressWidgetInput';

/** Whether the plan needs a target. People with a good heart rate don't. */
const needsTarget = ({ goal, initialMetricValue = 0 }: TargetPlanInput): boolean =>
  goalHasModelBasedTarget(goal) ||
  (goal === 'CARDIO_OVERALL' && initialMetricValue > DadeStaticTargetScores.CARDIO_OVERALL);

/** Says by how much the figure should change, and explains that. */
function TargetLabel(plan: TargetPlanInput) {
  const { goal, planLength, targetValueForMetric } = plan;
  const [isSheetShown, setIsSheetShown] = useState(false);
  if (!targetValueForMetric || !needsTarget(plan)) return null;

  const close = () => setIsSheetShown(false);
  return (
    <>
      <Pressable
        role="button"
        style={({ pressed }) => [styles.target, pressed && styles.pressed]}
        onPress={() => setIsSheetShown(true)}
      >
        <RivuzeText style={styles.targetText}>
          {getDadeProgressModelBasedTarget(goal, targetValueForMetric)}
        </RivuzeText>
        <IcoInfo width={INFO_SIZE} height={INFO_SIZE} color={rivuzeColorsV2.core700} />
      </Pressable>
      <RivuzeBottomSheetContent
        visible={isSheetShown}
        headline={getString('progress_target_bottom_sheet_title')}
        ctaButtonText={getString('progress_target_bottom_sheet_close_button')}
        ctaButtonOnPress={close}
        ctaButtonTestId="target-info-bottom-sheet-close"
        onCloseTouch={close}
      >
        {getString(getProgressWidgetBottomSheetText(goal), { planLength: String(planLength) })}
      </RivuzeBottomSheetContent>
    </>
  );
}

interface ProgressTitleBlockProps {
  plan: GenericPlanInput | TargetPlanInput;
  /** The newest point. */
  point: ProgressDataPoint | undefined;
  /** How the plan has changed the figure, as a text. */
  change?: string;
}

export function ProgressTitleBlock({ plan, point, change }: ProgressTitleBlockProps) {
  const { goal } = plan;
  const title = getDadeProgressWidgetTitleForGoal(goal);
  const recommendation = getDadeProgressWidgetStaticRecommendationForGoal(goal);

  const { tellFigure } = useContext(ChartFigureContext);
  const hasFigure = point !== undefined;
  useLayoutEffect(() => {
    tellFigure(hasFigure);
    return () => tellFigure(false);
  }, [tellFigure, hasFigure]);

  return (
    <View style={styles.block}>
      {point ? (
        <RivuzeLinkButton
          type="secondary"
          size="small"
          text={title}
          textStyle={styles.title}
          containerStyle={styles.link}
          onPress={() => navigateToMetricDetails(goal, point.id)}
        />
      ) : (
        <RivuzeText style={styles.title}>{title}</RivuzeText>
      )}
      <RivuzeNumberLockup
        size="huge"
        valueUnitPairs={[
          { value: point && formatFigureShort(point.y, 1), unit: getGoalMetricUnit(goal) },
        ]}
      />
      {change && <RivuzeText style={styles.change}>{change}</RivuzeText>}
      {!('isGenericPlan' in plan) && <TargetLabel {...plan} />}
      {recommendation && <RivuzeText style={styles.recommendation}>{recommendation}</RivuzeText>}
    </View>
  );
}

const INFO_SIZE = 16;

const styles = StyleSheet.create({
  block: { alignItems: 'flex-start' },
  title: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.core800 },
  link: { alignSelf: 'flex-start' },
  change: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.baseText },
  target: {
    minHeight: minTouchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.tiny,
  },
  targetText: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800, flexShrink: 1 },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  recommendation: {
    ...rivuzeFontsV2.small,
    color: rivuzeColorsV2.core800,
    marginTop: rivuzeSpacing.small,
  },
});
