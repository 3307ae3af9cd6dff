import { aiwLocalization } from '#camera-workouts/strings';
import { TouchableOpacityButton } from '#camera-workouts/views';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

export interface InstructionBottomButtonsProps {
  /** Whether to hide the buttons, as the phone is asking the person something. */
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

/** Buttons that are side by side share the width. */
export const growing = { flexGrow: 1 } as const;
