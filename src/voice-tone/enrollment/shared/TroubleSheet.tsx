import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { vbmL10n } from '../../strings';

interface TroubleSheetProps {
  visible: boolean;
  title: string;
  /** A list of steps for the person. */
  children: ReactNode;
  /** The button's text. It's "Try again" by default. */
  actionText?: string;
  actionTestID: string;
  actionDisabled?: boolean;
  onAction: () => void;
  /** Closes the sheet. Without this function, closing it is the action. */
  onClose?: () => void;
  laterTestID?: string;
  onSetUpLater: () => void;
}

/** Tells what keeps the person from continuing, with two ways out. */
export function TroubleSheet({
  visible,
  title,
  children,
  actionText = commonStrings.getString('try_again'),
  actionTestID,
  actionDisabled,
  onAction,
  onClose = onAction,
  laterTestID = 'setUpToneMapLaterButton',
  onSetUpLater,
}: TroubleSheetProps) {
  return (
    <RivuzeBottomSheet visible={visible} title={title} onCloseTouch={onClose}>
      {children}
      <RivuzeButtonTextStandard
        title={actionText}
        testID={actionTestID}
        disabled={actionDisabled}
        onPress={onAction}
        buttonStyle={styles.action}
      />
      <RivuzeButtonTextTransparent
        title={vbmL10n.getString('enrollment_trouble_set_up_later')}
        testID={laterTestID}
        onPress={onSetUpLater}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({ action: { marginTop: rivuzeSpacing.base } });
