import { StyleSheet } from 'react-native';

import type { PreferenceType } from '#nutrition/client';
import { getPreferenceUpdateConfirmationTitle } from '#nutrition/eating-styles';
import { VerticalSpacer } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const PREFERENCE_CHANGE_CONFIRMATION_BUTTON_STACKED =
  'preference-change-confirmation-button-stacked';
const PREFERENCE_CHANGE_CONFIRMATION_CONFIRM_BUTTON =
  'preference-change-confirmation-confirm-button';
const PREFERENCE_CHANGE_CONFIRMATION_CANCEL_BUTTON = 'preference-change-confirmation-cancel-button';

interface PreferenceChangeConfirmationModalProps {
  preferenceKey: PreferenceType;
  isVisible: boolean;
  onClose: () => void;
  onConfirmButtonPress: () => void;
  onCancelButtonPress: () => void;
  /** Whether the change is being stored, so that it can't be confirmed again or canceled. */
  isLoading: boolean;
}

/** Asks for confirmation before the menu changes. */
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
        testID={PREFERENCE_CHANGE_CONFIRMATION_BUTTON_STACKED}
        buttonProps={{
          testID: PREFERENCE_CHANGE_CONFIRMATION_CONFIRM_BUTTON,
          style: 'primary',
          size: 'large',
          title: getString('change_preferences_confirmation_modal_confirm_change'),
          onPress: props.onConfirmButtonPress,
          isLoading,
        }}
        linkProps={{
          testID: PREFERENCE_CHANGE_CONFIRMATION_CANCEL_BUTTON,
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
