import { aiwLocalization } from '#camera-workouts/strings';
import { TouchableOpacityButton } from '#camera-workouts/views';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

export interface InstructionBottomButtonsProps {
  /** The person is being asked. */
  hideButtons?: boolean;
  mainButtonTitle: string;
  onPress: () => void;
  skippable?: boolean;
  onSkip?: () => void;
  cancable?: boolean;
  onCancel?: () => void;
  cancelTitle: string;
}

export function InstructionBottomButtons(props: InstructionBottomButtonsProps) {
  if (props.hideButtons) return null;

  return (
    <>
      <TouchableOpacityButton
        title={props.mainButtonTitle}
        onPress={props.onPress}
        buttonContainerStyle={growing}
      />
      {props.skippable && (
        <RivuzeButtonTextTransparent
          title={aiwLocalization('VIDEO_SKIP')}
          buttonStyle={growing}
          onPress={props.onSkip}
        />
      )}
      {props.cancable && (
        <RivuzeButtonTextTransparent
          title={props.cancelTitle}
          buttonStyle={growing}
          onPress={props.onCancel}
        />
      )}
    </>
  );
}

/** Side by side they share the width. */
export const growing = { flexGrow: 1 } as const;
