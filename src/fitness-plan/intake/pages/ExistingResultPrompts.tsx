import { vbcLocalization } from '#body-scan';
import { isCachedPfpVersionAtLeast } from '#fitness-plan/base';
import { PhotoBodyScanFemale, PhotoBodyScanMale, PhotoMovement } from '#fitness-plan/pictures';
import { getString, type PlanStringKey } from '#fitness-plan/strings';
import { useUserProfileData } from '#platform/persons';
import type { Picture } from '#ui/icons';

import { BaseIntakePage } from '../BaseIntakePage';
import { PHOTO_ASPECT_RATIO } from '../goals/goalPictures';
import { CenteredText } from './CenteredText';
import type { PromoPageProps } from './PromoPage';

// These pages are for people with a recent measurement, with which the plan can begin.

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

function useScanPhoto(): Picture {
  const isMale = useUserProfileData().userProfile.sex === 'Male';
  return isMale && isCachedPfpVersionAtLeast('BETA 3') ? PhotoBodyScanMale : PhotoBodyScanFemale;
}

/** Shows after a scan, until its result takes this page's place. */
export const IntakeAwaitedScan = (
  props: Pick<
    PromoPageProps,
    'isMeasurementNeeded' | 'onClose' | 'onPressContinueWithoutAssessment'
  >,
) => (
  <BaseIntakePage
    imageSrc={useScanPhoto()}
    imageAspectRatio={PHOTO_ASPECT_RATIO}
    title={vbcLocalization('vbc_result_late_title')}
    onClose={props.onClose}
    secondaryButtonTextKey={
      props.isMeasurementNeeded ? 'intake_intro_later' : 'intake_pre_body_scan_start_without'
    }
    onPressSecondaryButton={props.onPressContinueWithoutAssessment}
  >
    <CenteredText>{vbcLocalization('vbc_result_late')}</CenteredText>
  </BaseIntakePage>
);

export function IntakePreBodyScanPromptWithExistingScan({
  onPressNewScanButton,
  ...props
}: PromptProps & { onPressNewScanButton: () => void }) {
  const photo = useScanPhoto();

  return (
    <ExistingResultPrompt
      {...props}
      imageSrc={photo}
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
