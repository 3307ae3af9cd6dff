export { PfpUpNextWidget } from './widget/PfpUpNextWidget';
export { usePfpUpNextWidget } from './widget/usePfpUpNextWidget';

export { UpNextWorkoutComponentSmall } from './cards/UpNextWorkoutComponentSmall';
export { MultipleParagraphsWithLoading } from './texts/MultipleParagraphsWithLoading';
export { TextWithLoading } from './texts/TextWithLoading';

export { BodyTrainerTip } from './tips/BodyTrainerTip';
export { MovementTrainerTip } from './tips/MovementTrainerTip';
export { PfpTrainerTipOverride } from './tips/PfpTrainerTipOverride';
export { TrainerTipOnlyText } from './tips/TrainerTipOnlyText';

export { PfpWeeklyPreviewTextWithButton } from './preview/PfpWeeklyPreviewTextWithButton';
export { PfpWeeklyPreviewToggleable } from './preview/PfpWeeklyPreviewToggleable';

export { PfpAdherenceWidget } from './PfpAdherenceWidget';
export { PfpBodyScanBottomSheet } from './PfpBodyScanBottomSheet';
export { PfpEditPlan, PFPEditPlan } from './PfpEditPlan';
