import type { ComponentType, ReactElement, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { WorkoutCardData } from '#fitness-plan/data';
import type { RivuzeTextProps } from '#ui/text';

// Not built yet: each gets a file of its own, and draws nothing until then.

interface Styled {
  containerStyle?: StyleProp<ViewStyle>;
}

/** What comes next this week: workouts, assessments, and what is done. */
export const PfpUpNextWidget = (_props: Styled) => null;

export const PfpUpNextWidgetState = {
  SUCCESS: 'Success',
  EMPTY: 'Empty',
  LOADING: 'Loading',
  ERROR: 'Error',
} as const;

/** No widget when there's nothing to show. */
export const usePfpUpNextWidget = (): {
  state: (typeof PfpUpNextWidgetState)[keyof typeof PfpUpNextWidgetState];
  widget?: ComponentType<Styled>;
} => ({ state: PfpUpNextWidgetState.EMPTY });

export const UpNextWorkoutComponentSmall = (_props: {
  cardData?: WorkoutCardData;
  /** From "BETA 2" on the recommendation's id. */
  recommendationsSetId?: string;
  disablePressingWorkout?: boolean;
  shownWorkoutIndex?: number;
  onWorkoutPress?: () => void;
  width?: number;
  isLoading?: boolean;
  sourcePage?: 'PLAN_PAGE';
}) => null;

/** A text, or a skeleton of the placeholder's length until it's there. */
export const TextWithLoading = (_props: RivuzeTextProps & { placeholder?: string }) => null;

/** One element for each paragraph. */
export const MultipleParagraphsWithLoading = (_props: {
  multiLineText?: string;
  style?: StyleProp<TextStyle>;
}): ReactElement[] => [];

/** The plan's own tip where one is due, else the given one. */
export const PfpTrainerTipOverride = ({ trainerTip }: Styled & { trainerTip?: ReactNode }) =>
  trainerTip;

export const BodyTrainerTip = (
  _props: Styled & { type: 'link' | 'button'; isFirstVbcInPfp: boolean },
) => null;
export const MovementTrainerTip = (_props: Styled) => null;
export const TrainerTipOnlyText = (_props: Styled & { personalTipText: string }) => null;

export const PfpWeeklyPreviewTextWithButton = (_props: Styled) => null;
export const PfpWeeklyPreviewToggleable = () => null;
export const PfpBodyScanBottomSheet = () => null;

/** This week's workouts, beside the week's goal. */
export const PfpAdherenceWidget = () => null;

/** "Edit plan", and the same in the page of the plan. */
export const PfpEditPlan = () => null;
export const PFPEditPlan = () => null;
