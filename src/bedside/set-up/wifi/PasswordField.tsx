import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { testProps } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { TextInputWithErrorMessage } from '#identity/verification';
import { useAppState } from '#platform/utilities';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = bedsideLocalization;

const IcoShow = wrapSvgWithColor(Eye, rivuzeColorsV2.core800);
const IcoHide = wrapSvgWithColor(EyeOff, rivuzeColorsV2.core800);

interface PasswordFieldProps {
  password: string;
  onChange: (password: string) => void;
  onSubmit?: () => void;
  /** Whether to focus the field. Only do so if the person has asked for it. */
  autoFocus?: boolean;
}

/**
 * The field for a Wi-Fi password. It is hidden again whenever the person leaves the application.
 */
export function PasswordField({ password, onChange, onSubmit, autoFocus }: PasswordFieldProps) {
  const [isShown, setIsShown] = useState(false);
  const appState = useAppState();
  if (isShown && appState !== 'active') setIsShown(false);
  const Icon = isShown ? IcoHide : IcoShow;

  return (
    <View {...testProps('PasswordTextInput')}>
      <RivuzeText style={styles.label}>{getString('oobe_wifi_enter_password')}</RivuzeText>
      <View>
        <TextInputWithErrorMessage
          isValid
          value={password}
          handleTextChange={onChange}
          onSubmitEditing={onSubmit}
          accessibilityLabel={getString('oobe_wifi_enter_password')}
          placeholder={getString('oobe_wifi_placeholder_wifi_password')}
          secureTextEntry={!isShown}
          // This keeps the keyboard and the phone from storing the password.
          autoComplete="off"
          textContentType="none"
          importantForAutofill="no"
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          // oxlint-disable-next-line jsx-a11y/no-autofocus -- The caller's to decide.
          autoFocus={autoFocus}
          style={styles.input}
        />
        <Pressable
          role="button"
          aria-label={getString(isShown ? 'oobe_wifi_hide_password' : 'oobe_wifi_show_password')}
          onPress={() => setIsShown(!isShown)}
          style={styles.eye}
        >
          <Icon width={24} height={24} />
        </Pressable>
      </View>
    </View>
  );
}

const FIELD_HEIGHT = minTouchSize + rivuzeSpacing.small;

const styles = StyleSheet.create({
  label: {
    ...rivuzeFontsV2.capsSmall,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.core800,
  },
  input: { paddingRight: FIELD_HEIGHT },
  eye: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: FIELD_HEIGHT,
    height: FIELD_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
