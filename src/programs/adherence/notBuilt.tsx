// Not built yet: each component gets a file of its own, and this one goes.

import type { DateTime } from 'luxon';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { ProgramComponents, UserExperimentWrapper } from '#programs/base';

interface AdherenceCarouselProps {
  /** Also those whose day is done, or whose reminder is still to come. */
  alwaysShowCards?: boolean;
}
/** A card for each program that runs. */
export const BaseAdherenceCarousel = (_props: AdherenceCarouselProps): ReactNode => null;
/** The same, with room above it. */
export const AdherenceCarousel = (_props: AdherenceCarouselProps): ReactNode => null;

interface AdherenceWidgetProps {
  userExperimentWrapper: UserExperimentWrapper;
  /** A program's components, or what its detail page has of them. */
  catalogExperiment: Pick<ProgramComponents, 'collectionType' | 'adherencePrompt'>;
  /** Now. */
  todayDate: DateTime;
  /** From 0. Without it, the widget chooses. */
  activeWeekIndex?: number;
  /** Without it, there is no toggle. */
  renderWeekPickerOnTop?: boolean;
  renderHintOnBottom?: boolean;
  isHintVisible?: boolean;
  isAdherenceValueVisible?: boolean;
  isAdherenceStreakVisible?: boolean;
  isAdherenceStreakCompact?: boolean;
  isAdherenceProgressVisible?: boolean;
  /** No day can be answered. */
  isReadyOnly?: boolean;
  adherencePromptPadding?: number;
  isAdherencePromptDismissLinkVisible?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  weekToggleStyle?: StyleProp<ViewStyle>;
}
/** A program's days, week by week, with today's question. */
export const AdherenceWidgetV2 = (_props: AdherenceWidgetProps): ReactNode => null;

interface AdherenceBottomSheetProps {
  isVisible: boolean;
  onDismiss: () => void;
  adherenceQuestion: string;
  userExperimentWrapper: UserExperimentWrapper;
  catalogExperiment: AdherenceWidgetProps['catalogExperiment'];
}
/** Asks whether the answers of an ended program are right. */
export const AdherenceBottomSheet = (_props: AdherenceBottomSheetProps): ReactNode => null;

interface AudioDJBottomSheetProps {
  isVisible: boolean;
  onDismiss: () => void;
}
export const AudioDJBottomSheet = (_props: AudioDJBottomSheetProps): ReactNode => null;
