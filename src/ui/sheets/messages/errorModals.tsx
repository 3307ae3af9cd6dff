import { RivuzeButtonStacked, RivuzeButtonTextStandard } from '#ui/buttons';
import { commonStrings } from '#ui/strings';
import { rivuzeFonts } from '#ui/tokens';

import { MessageSheet, stackedInSheet } from './MessageSheet';

interface RivuzeErrorModalProps {
  visible: boolean;
  title?: string;
  instructionMessage?: string;
  handleClose: () => void;
  handleRetry?: () => void;
  /** Called for the button that cancels. It only shows with `handleRetry`. */
  handleCancel?: () => void;
  /** Called for the button that accepts the error. It only shows without `handleRetry`. */
  handleAccept?: () => void;
}

function actionsOf({ handleRetry, handleCancel, handleAccept }: RivuzeErrorModalProps) {
  if (handleRetry && handleCancel) {
    return (
      <RivuzeButtonStacked
        actionText={commonStrings.getString('try_again')}
        actionOnPress={handleRetry}
        linkText={commonStrings.getString('cancel')}
        linkOnPress={handleCancel}
        style={stackedInSheet}
      />
    );
  }
  if (handleRetry) {
    return (
      <RivuzeButtonTextStandard
        title={commonStrings.getString('try_again')}
        testID="buttonActionButton"
        onPress={handleRetry}
      />
    );
  }
  if (!handleAccept) return null;

  return (
    <RivuzeButtonTextStandard
      title={commonStrings.getString('ok')}
      testID="buttonAcceptButton"
      onPress={handleAccept}
    />
  );
}

export function RivuzeErrorModal(props: RivuzeErrorModalProps) {
  return (
    <MessageSheet
      visible={props.visible}
      onCloseTouch={props.handleClose}
      headline={props.title}
      headlineStyle={rivuzeFonts.extraLarge}
      actions={actionsOf(props)}
    >
      {props.instructionMessage}
    </MessageSheet>
  );
}

export function RivuzeNetworkLoadingErrorModal(
  props: Omit<RivuzeErrorModalProps, 'title' | 'handleAccept'>,
) {
  const title = commonStrings.getString('network_loading_error_modal_header');
  return <RivuzeErrorModal {...props} title={title} />;
}

export function RivuzeInvalidInputErrorModal(
  props: Omit<RivuzeErrorModalProps, 'handleRetry' | 'handleCancel' | 'handleAccept'>,
) {
  return <RivuzeErrorModal {...props} handleAccept={props.handleClose} />;
}
