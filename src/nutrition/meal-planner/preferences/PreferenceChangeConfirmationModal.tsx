import { StyleSheet } from 'react-native';

import type { PreferenceType } from '#nutrition/client';
import { getPreferenceUpdateConfirmationTitle } from '#nutrition/eating-styles';
import { VerticalSpacer } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const BUTTONS_TEST_ID = 'preference-change-confirmation-button-stacked';
const CONFIRM_BUTTON_TEST_ID = 'preference-change-confirmation-confirm-button';
const CANCEL_BUTTON_TEST_ID = 'preference-change-confirmation-cancel-button';

interface PreferenceChangeConfirmationModalProps {
  preferenceKey: PreferenceType;
  isVisible: boolean;
  onClose: () => void;
  onConfirmButtonPress: () => void;
  onCancelButtonPress: () => void;
  /** The change is being stored: it can neither be confirmed again nor cancelled. */
  isLoading: boolean;
}

/** Asks before the menu changes. */
export function PreferenceChangeConfirmationModal(props: PreferenceChangeConfirmationModalProps) {
  const { isLoading } = props;
  const title = getPreferenceUpdateConfirmationTitle(props.preferenceKey);

  return (
    <RivuzeBottomSheet
      visible={props.isVisible}
      dismissible={!isLoading}
      onCloseTouch={props.onClose}
      accessibilityLabel={title}
    >
      <RivuzeText role="heading" aria-level={1} style={styles.title}>
        {title}
      </RivuzeText>
      <VerticalSpacer height={rivuzeSpacing.base} />
      <RivuzeText style={styles.text}>
        {getString('change_preferences_confirmation_modal_content')}
      </RivuzeText>
      <VerticalSpacer height={rivuzeSpacing.medium} />
      <RivuzeButtonStacked
        testID={BUTTONS_TEST_ID}
        buttonProps={{
          testID: CONFIRM_BUTTON_TEST_ID,
          style: 'primary',
          size: 'large',
          title: getString('change_preferences_confirmation_modal_confirm_change'),
          onPress: props.onConfirmButtonPress,
          isLoading,
        }}
        linkProps={{
          testID: CANCEL_BUTTON_TEST_ID,
          type: 'primary',
          size: 'base',
          text: getString('change_preferences_confirmation_modal_cancel'),
          onPress: props.onCancelButtonPress,
          disabled: isLoading,
        }}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreDark },
});
