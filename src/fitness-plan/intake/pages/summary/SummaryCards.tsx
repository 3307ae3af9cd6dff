/*
 * Draws the two cards of the summary page, one with the goal and the plan's length, the other with
 * a list of benefits. Both put their content into the same titled section and hold no state, so
 * what they show follows from their props and the string table.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getCapitalizedGoal } from '#fitness-plan/data';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';
import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { CheckMarkIconWithText } from '../../goals/ResultsEducation';

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <RivuzeText role="heading" style={styles.title}>
      {title}
    </RivuzeText>
    {children}
  </View>
);

interface PlanGoalCardProps {
  goal: OutcomeGoalTypeEnum;
  /** The plan's length as text, such as "12 weeks". */
  planLength?: string;
}

/**
 * Without a `planLength` the second line stays in place as an empty text.
 */
export const PlanGoalCard = ({ goal, planLength }: PlanGoalCardProps) => (
  <Section title={getString('intake_summary_goal_card_title')}>
    <RivuzeText style={styles.goal}>{getCapitalizedGoal(goal)}</RivuzeText>
    <RivuzeText style={styles.length}>{planLength}</RivuzeText>
  </Section>
);

const BENEFITS = ['intake_summary_benefit_workouts', 'intake_summary_benefit_check_in'] as const;
/**
 * The chart's benefit is appended, so the shared ones keep their order: a plan with a chart gets
 * three check marks, one without gets two.
 */
const BENEFITS_WITH_CHART = [...BENEFITS, 'intake_summary_benefit_progress'] as const;

export const PlanBenefitsCard = ({ hasChart }: { hasChart: boolean }) => (
  <Section title={getString('intake_summary_benefits_card_title')}>
    <View style={styles.benefits}>
      {(hasChart ? BENEFITS_WITH_CHART : BENEFITS).map((key) => (
        <CheckMarkIconWithText key={key} text={getString(key)} />
      ))}
    </View>
  </Section>
);

/**
 * The negative bottom margin of `benefits` draws whatever follows the list closer by
 * `spacing.base`.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.tiny },
  title: { ...fonts.capsSmall, color: colors.core800 },
  goal: { ...fonts.large, fontFamily: fontsV2.orlen.bold, color: colors.brandText },
  length: { ...fonts.base, color: colors.core800 },
  benefits: { marginTop: spacing.small, marginBottom: -spacing.base },
});
