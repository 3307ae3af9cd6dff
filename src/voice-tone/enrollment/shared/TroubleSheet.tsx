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
  /** What the person can do about it, as a list. */
  children: ReactNode;
  /** "Try again" unless told otherwise. */
  actionText?: string;
  actionTestID: string;
  actionDisabled?: boolean;
  onAction: () => void;
  /** Without it, closing the sheet is the action. */
  onClose?: () => void;
  laterTestID?: string;
  onSetUpLater: () => void;
}

/** What stands against going on, and the two ways out of it. */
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
