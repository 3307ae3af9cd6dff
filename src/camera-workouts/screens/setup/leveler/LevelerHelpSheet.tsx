import { aiwLocalization } from '#camera-workouts/strings';
import { SideView } from '#camera-workouts/views';
import { useSystemBack } from '#core/navigation';

interface OpenHelpProps {
  onHelpClose: () => void;
  onSecondaryButtonClick: () => void;
}

interface LevelerHelpSheetProps extends OpenHelpProps {
  showAlignmentHelp: boolean;
}

export const LevelerHelpSheet = ({ showAlignmentHelp, ...props }: LevelerHelpSheetProps) =>
  showAlignmentHelp && <OpenHelp {...props} />;

function OpenHelp({ onHelpClose, onSecondaryButtonClick }: OpenHelpProps) {
  // Otherwise, the phone's back button would leave the workout.
  useSystemBack(onHelpClose);

  return (
    <SideView
      animate
      title={aiwLocalization('ALIGNMENT_HELP_TITLE')}
      subtitle={aiwLocalization('ALIGNMENT_HELP_BODY')}
      primaryButtonTitle={aiwLocalization('ALIGNMENT_CLOSE')}
      primaryButtonOnPress={onHelpClose}
      secondaryButtonTitle={aiwLocalization('ALIGNMENT_REVIEW_INSTRUCTIONS')}
      secondaryButtonOnPress={onSecondaryButtonClick}
      secondaryButtonArrowVisible
    />
  );
}
