import { isCachedPfpVersionAtLeast } from '#fitness-plan/base';
import { PhotoBodyScanFemale, PhotoBodyScanMale, PhotoMovement } from '#fitness-plan/pictures';
import { getString, type PlanStringKey } from '#fitness-plan/strings';
import { useUserProfileData } from '#platform/persons';
import type { Picture } from '#ui/icons';

import { BaseIntakePage } from '../BaseIntakePage';
import { PHOTO_ASPECT_RATIO } from '../goals/goalPictures';
import { CenteredText } from './CenteredText';

// For whoever has been measured lately: the plan can begin with that.

interface PromptProps {
  onClose: () => void;
  onPressContinueButton: () => void;
}

interface ExistingResultPromptProps extends PromptProps {
  imageSrc: Picture;
  titleKey: PlanStringKey;
  textKey: PlanStringKey;
  continueKey: PlanStringKey;
  measureAgainKey: PlanStringKey;
  onMeasureAgain: () => void;
}

const ExistingResultPrompt = (props: ExistingResultPromptProps) => (
  <BaseIntakePage
    imageSrc={props.imageSrc}
    imageAspectRatio={PHOTO_ASPECT_RATIO}
    title={getString(props.titleKey)}
    onClose={props.onClose}
    actionButtonTextKey={props.continueKey}
    onPressActionButton={props.onPressContinueButton}
    secondaryButtonTextKey={props.measureAgainKey}
    onPressSecondaryButton={props.onMeasureAgain}
  >
    <CenteredText>{getString(props.textKey)}</CenteredText>
  </BaseIntakePage>
);

export function IntakePreBodyScanPromptWithExistingScan({
  onPressNewScanButton,
  ...props
}: PromptProps & { onPressNewScanButton: () => void }) {
  const isMale = useUserProfileData().userProfile.sex === 'Male';

  return (
    <ExistingResultPrompt
      {...props}
      imageSrc={
        isMale && isCachedPfpVersionAtLeast('BETA 3') ? PhotoBodyScanMale : PhotoBodyScanFemale
      }
      titleKey="intake_pre_body_scan_existing_title"
      textKey={
        isCachedPfpVersionAtLeast('BETA 2')
          ? 'intake_pre_body_scan_existing_paragraphs_beta2'
          : 'intake_pre_body_scan_existing_paragraphs_pre_beta2'
      }
      continueKey="intake_pre_scan_body_continue"
      measureAgainKey="intake_pre_scan_body_take_new_body_scan"
      onMeasureAgain={onPressNewScanButton}
    />
  );
}

export const IntakePreMovementAssessmentPromptWithExistingAssessment = ({
  onPressNewAssessmentButton,
  ...props
}: PromptProps & { onPressNewAssessmentButton: () => void }) => (
  <ExistingResultPrompt
    {...props}
    imageSrc={PhotoMovement}
    titleKey="intake_pre_scan_movement_existing_title"
    textKey="intake_pre_scan_movement_existing_paragraph"
    continueKey="intake_pre_scan_movement_continue"
    measureAgainKey="intake_pre_scan_movement_take_new_assessment"
    onMeasureAgain={onPressNewAssessmentButton}
  />
);
