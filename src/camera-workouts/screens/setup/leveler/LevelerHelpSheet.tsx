import { aiwLocalization } from '#camera-workouts/strings';
import { SideView } from '#camera-workouts/views';

interface LevelerHelpSheetProps {
  showAlignmentHelp: boolean;
  onHelpClose: () => void;
  onSecondaryButtonClick: () => void;
}

export const LevelerHelpSheet = (props: LevelerHelpSheetProps) => (
  <SideView
    visible={props.showAlignmentHelp}
    animate
    title={aiwLocalization('ALIGNMENT_HELP_TITLE')}
    subtitle={aiwLocalization('ALIGNMENT_HELP_BODY')}
    primaryButtonTitle={aiwLocalization('ALIGNMENT_CLOSE')}
    primaryButtonOnPress={props.onHelpClose}
    secondaryButtonTitle={aiwLocalization('ALIGNMENT_REVIEW_INSTRUCTIONS')}
    secondaryButtonOnPress={props.onSecondaryButtonClick}
    secondaryButtonArrowVisible
  />
);
