import { useState } from 'react';

import { BIPageId, SetupPagesMetrics, useEventLoggers } from '#camera-workouts/base';
import { aiwLocalization } from '#camera-workouts/strings';
import { TouchableOpacityButton } from '#camera-workouts/views';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

import { MirroringPicture } from '../pictures';
import { growing } from './InstructionBottomButtons';
import { InstructionLayout } from './InstructionLayout';
import { MirroringHelpCard } from './MirroringHelpCard';
import { MirroringSteps } from './MirroringSteps';

interface MirroringInstructionsCardProps {
  /** Whether the card is part of a running workout, and not of the set-up. */
  inControlScreen?: boolean;
  onCallNext: () => void;
  onDontShowAgain?: () => void;
  onExit: () => void;
}

/** Suggests using a television, which shows the trainer larger than a phone on the floor. */
export function MirroringInstructionsCard({
  inControlScreen = false,
  ...props
}: MirroringInstructionsCardProps) {
  const { analytics } = useEventLoggers();
  const [showHelp, setShowHelp] = useState(false);

  function openHelp() {
    analytics.logInteraction(
      inControlScreen ? 'ControlsScreen' : BIPageId.InstructionCards,
      SetupPagesMetrics.InstructionsMirroringPage,
      'BUTTON',
      'TAP',
      'help_mirroring',
    );
    setShowHelp(true);
  }

  return (
    <>
      <InstructionLayout
        title={aiwLocalization('INSTRUCTIONS_MIRRORING_TITLE')}
        picture={MirroringPicture}
        onExit={props.onExit}
        buttons={
          <>
            <TouchableOpacityButton
              title={aiwLocalization(
                inControlScreen
                  ? 'INSTRUCTIONS_MIRRORING_HELP_CLOSE'
                  : 'INSTRUCTIONS_MIRRORING_OKAY',
              )}
              onPress={props.onCallNext}
              buttonContainerStyle={growing}
            />
            <TouchableOpacityButton
              kind="secondary"
              isVisible={!!props.onDontShowAgain}
              title={aiwLocalization('INSTRUCTIONS_HIDE_MIRRORING_GUIDE')}
              onPress={props.onDontShowAgain}
              buttonContainerStyle={growing}
            />
            <RivuzeButtonTextTransparent
              title={aiwLocalization('INSTRUCTIONS_MIRRORING_HELP')}
              testID="helpButton"
              buttonStyle={growing}
              onPress={openHelp}
            />
          </>
        }
      >
        <MirroringSteps />
      </InstructionLayout>
      <MirroringHelpCard showHelp={showHelp} setShowHelp={setShowHelp} />
    </>
  );
}
