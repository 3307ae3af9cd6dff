import { useState } from 'react';

import { getPfpDomain } from '#fitness-plan';
import { getWorkoutAdherenceGoal } from '#fitness-plan/data';
import { EffortLevel, type DadeCohort } from '#fitness-plan/metrics';
import { PhotoCheckIn } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';

import { BaseIntakePage } from '../BaseIntakePage';
import { useIntakeFlow, type IntakePageProps } from '../IntakeFlowContext';
import { IntakeErrorPage } from '../pages/IntakeErrorPage';
import { IntensityPickerCardList, IntensityPickerHeaderSubtitles } from './IntensityPickerCards';
import {
  createDadeFrequencySelectionDetails,
  createGenericSelection,
  hasOwnTarget,
} from './planSelection';
import { useStartingPoint } from './useStartingPoint';

type WorkoutFrequencyPickerProps = Pick<
  IntakePageProps,
  'isEditingPlan' | 'enhancePlan' | 'updateIntakeStep' | 'abortIntakeFlow'
> & {
  /** Whether the person goes on without a measurement. */
  isGenericPlan?: boolean;
};

/** The choice that matches the running plan. Its change begins there. */
function getPresentLevel({ workoutsPerWeek }: DadeCohort): EffortLevel | undefined {
  const present = getWorkoutAdherenceGoal(getPfpDomain());
  return Object.values(EffortLevel).find((level) => workoutsPerWeek[level] === present);
}

/**
 * Lets people choose how many workouts a week they want, which decides the whole plan. The frame
 * finds the choice in `dadeSelectionRef`.
 */
export function WorkoutFrequencyPicker(props: WorkoutFrequencyPickerProps) {
  const { isEditingPlan, enhancePlan, isGenericPlan, updateIntakeStep, abortIntakeFlow } = props;
  const { dadeSelectionRef, safeGetSelectedGoal } = useIntakeFlow();
  const goal = safeGetSelectedGoal();
  const { start, hasFailed, tryAgain } = useStartingPoint(goal, { isGenericPlan, isEditingPlan });
  const [chosenLevel, setChosenLevel] = useState<EffortLevel>();
  const isPlanRunning = isEditingPlan || enhancePlan;
  const presentLevel = isPlanRunning && start ? getPresentLevel(start.cohort) : undefined;
  const level = chosenLevel ?? presentLevel ?? EffortLevel.beginner;

  function choose() {
    if (!start) return;
    const { measurement, cohort } = start;
    const selection = measurement
      ? createDadeFrequencySelectionDetails(
          goal,
          cohort,
          level,
          measurement.metricId,
          measurement.metricValue,
        )
      : createGenericSelection(cohort, level);
    dadeSelectionRef.current = selection;
    updateIntakeStep({
      step: 'WORKOUT_FREQUENCY_PICKER',
      isGenericPlan: selection.isGeneric,
    });
  }

  if (hasFailed) return <IntakeErrorPage onTryAgain={tryAgain} onClose={abortIntakeFlow} />;
  return (
    <BaseIntakePage
      imageSrc={PhotoCheckIn}
      imageAspectRatio={IMAGE_ASPECT_RATIO}
      onClose={abortIntakeFlow}
      title={getString('intensity_picker_title')}
      actionButtonTextKey="intensity_picker_button_text"
      isActionDisabled={!start}
      onPressActionButton={choose}
    >
      <IntensityPickerHeaderSubtitles
        goal={goal}
        isGeneric={start && !(start.measurement && hasOwnTarget(goal, start.cohort))}
      />
      <IntensityPickerCardList
        goal={goal}
        cohort={start?.cohort}
        selectedEffortLevel={level}
        onEffortLevelSelected={setChosenLevel}
      />
    </BaseIntakePage>
  );
}

const IMAGE_ASPECT_RATIO = 375 / 217;
