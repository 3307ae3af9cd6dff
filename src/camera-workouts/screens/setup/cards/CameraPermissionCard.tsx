import { aiwLocalization } from '#camera-workouts/strings';
import type { InstructionCard } from '#camera-workouts/vocabulary';
import { RivuzeText } from '#ui/text';

import { CameraPicture } from '../pictures';
import {
  InstructionBottomButtons,
  type InstructionBottomButtonsProps,
} from './InstructionBottomButtons';
import { InstructionLayout } from './InstructionLayout';

interface CameraPermissionCardProps extends Omit<
  InstructionBottomButtonsProps,
  'onPress' | 'cancelTitle'
> {
  title: string;
  /** The text. Each line is a paragraph. */
  paragraph: string;
  instructionCard: InstructionCard;
  onNext: (card: InstructionCard) => void;
  onExit: () => void;
}

export const CameraPermissionCard = ({
  title,
  paragraph,
  instructionCard,
  onNext,
  onExit,
  ...buttons
}: CameraPermissionCardProps) => (
  <InstructionLayout
    title={title}
    picture={CameraPicture}
    onExit={onExit}
    buttons={
      <InstructionBottomButtons
        {...buttons}
        cancelTitle={aiwLocalization('INSTRUCTIONS_CAMERA_BUTTON_CANCEL')}
        onPress={() => onNext(instructionCard)}
      />
    }
  >
    {paragraph.split('\n').map((line, index) => (
      <RivuzeText key={index}>{line}</RivuzeText>
    ))}
  </InstructionLayout>
);
