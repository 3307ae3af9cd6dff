/*
 * Draws the page that sums up a plan before the user leaves the intake. It reads the plan state
 * from the store, derives the goal, the texts and the projections from it, and passes these to a
 * header, two cards and an optional closing line. The info icon of the headline opens a bottom
 * sheet, whose visibility is held in the page's own state. The action button gives the page handle
 * and the two intake flags to `onFinishIntake`, which closes the intake.
 */
import { createElement, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { usePfpDomain } from '#fitness-plan';
import {
  BodyIconColorable,
  IconMobilityDark,
  PhotoPlanOverviewFemale,
  PhotoPlanOverviewMale,
} from '#fitness-plan/pictures';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { getString } from '#fitness-plan/strings';
import { usePerson, useUserProfileData } from '#platform/persons';
import { formatFigureShort } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import {
  cornerRadius,
  rivuzeColorsV2 as colors,
  rivuzeFontsV2 as fonts,
  rivuzeShadowsV2 as shadows,
  rivuzeSpacing as spacing,
} from '#ui/tokens';

import { BaseIntakePage } from '../../BaseIntakePage';
import { PHOTO_ASPECT_RATIO } from '../../goals/goalPictures';
import type { IntakePageProps } from '../../IntakeFlowContext';
import { onFinishIntake } from './onFinishIntake';
import { PlanDurationInfoBottomSheet } from './PlanDurationInfoBottomSheet';
import { PlanBenefitsCard, PlanGoalCard } from './SummaryCards';
import { describePlan, getGoalBasedPsText, getGoalOrNone } from './summaryTexts';

/**
 * There are no entries for 'CARDIO_OVERALL' and 'NO_GOAL', so a goal must be checked for these two
 * before it is looked up here. The `as const` keeps the text keys literal, as `getString` takes
 * known keys.
 */
const INITIAL_VALUES = {
  LOSE_FAT: {
    icon: BodyIconColorable,
    textKey: 'intake_summary_initial_projection_lose_fat',
    unit: '%',
  },
  GAIN_MUSCLE: {
    icon: BodyIconColorable,
    textKey: 'intake_summary_initial_projection_gain_muscle',
    unit: '%',
  },
  MOVE_BETTER: {
    icon: IconMobilityDark,
    textKey: 'intake_summary_initial_projection_move_better',
    unit: '',
  },
} as const;

interface IntakeSummaryHeaderBodyProps {
  goal: OutcomeGoalTypeEnum;
  /** The figure at the plan's start. 0 means that it wasn't measured. */
  initialProjectionValue?: number;
}

/** Shows the figure at the plan's start. */
function IntakeSummaryHeaderBody({ goal, initialProjectionValue }: IntakeSummaryHeaderBodyProps) {
  // Besides hiding the row, this check narrows `goal` to the three keys of `INITIAL_VALUES`, so it
  // has to stay ahead of the lookup. A value of 0 and a missing one both end here.
  if (!initialProjectionValue || goal === 'CARDIO_OVERALL' || goal === 'NO_GOAL') return null;
  const { icon, textKey, unit } = INITIAL_VALUES[goal];
  return (
    <View style={styles.initialValue}>
      {createElement(icon, { width: ICON_SIZE, height: ICON_SIZE, color: colors.coreWhite })}
      <RivuzeText style={styles.initialText}>
        {`${getString(textKey)} ${formatFigureShort(initialProjectionValue, 1)}${unit}`}
      </RivuzeText>
    </View>
  );
}

type IntakeSummaryPageProps = Pick<IntakePageProps, 'isEditingPlan' | 'enhancePlan'>;

export function IntakeSummaryPageFromBeta3({ isEditingPlan, enhancePlan }: IntakeSummaryPageProps) {
  const page = usePageHandle();
  // The whole state is selected, so a change anywhere in it renders the page again and renews both
  // memos below.
  const plan = usePfpDomain((state) => state);
  const [{ name }] = usePerson();
  const isMale = useUserProfileData().userProfile.sex === 'Male';
  const [isSheetShown, setIsSheetShown] = useState(false);

  const goal = getGoalOrNone(plan);
  const projections = plan.fitnessProgram?.projections;
  // The texts are memoized, so that missing values are reported only once.
  const texts = useMemo(() => describePlan(plan), [plan]);
  // `getGoalBasedPsText` records an error when the projections are missing. Here a plan may lack
  // them, so they are checked first and the function isn't called without them.
  const bottomPsText = useMemo(
    () => (plan.fitnessProgram?.projections ? getGoalBasedPsText(plan) : undefined),
    [plan],
  );

  // Cardio counts as having a chart even without projections; the other goals need them. The `!!`
  // before `bottomPsText` matters because the text can be '', and React Native doesn't accept a
  // bare string inside a `View`.
  return (
    <>
      <BaseIntakePage
        imageSrc={isMale ? PhotoPlanOverviewMale : PhotoPlanOverviewFemale}
        imageAspectRatio={PHOTO_ASPECT_RATIO}
        headlineText={getString('intake_summary_title', { ...texts, name: name ?? 'you' })}
        onHeadlineInfoIconPress={() => setIsSheetShown(true)}
        body={
          <IntakeSummaryHeaderBody goal={goal} initialProjectionValue={projections?.initialValue} />
        }
        contentOffset={-56}
        actionButtonTextKey="intake_summary_bottom_button"
        onPressActionButton={() => void onFinishIntake({ isEditingPlan, enhancePlan }, page)}
      >
        <View style={styles.raised}>
          <PlanGoalCard goal={goal} planLength={texts.planLength} />
          <PlanBenefitsCard hasChart={goal === 'CARDIO_OVERALL' || !!projections} />
          {!!bottomPsText && <RivuzeText style={styles.psText}>{bottomPsText}</RivuzeText>}
        </View>
      </BaseIntakePage>
      <PlanDurationInfoBottomSheet visible={isSheetShown} onClose={() => setIsSheetShown(false)} />
    </>
  );
}

/**
 * This constant and the styles stand below the components that use them. That works because they
 * are read during rendering, after the module has been evaluated.
 */
const ICON_SIZE = 20;

const styles = StyleSheet.create({
  initialValue: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.small,
  },
  initialText: { ...fonts.base, flexShrink: 1, color: colors.coreWhite },
  raised: {
    ...shadows.shadow200,
    gap: spacing.medium,
    padding: spacing.insideGutter,
    borderRadius: cornerRadius,
    backgroundColor: colors.coreWhite,
  },
  psText: { ...fonts.tiny, color: colors.core800, textAlign: 'center' },
});
