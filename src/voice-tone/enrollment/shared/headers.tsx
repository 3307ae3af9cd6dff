import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbmL10n } from '../../strings';

interface SetUpLaterButtonProps {
  onPress: () => void;
  disabled?: boolean;
  testId?: string;
}

export function SetUpLaterButton({
  onPress,
  disabled,
  testId = 'vbmSetUpLaterButton',
}: SetUpLaterButtonProps) {
  return (
    <RivuzeLinkButton
      text={vbmL10n.getString('enrollment_problem_set_up_later')}
      onPress={onPress}
      disabled={disabled}
      testID={testId}
    />
  );
}

interface EnrollmentHeaderProps {
  title: string;
  description: string;
  /** The button that leaves the page. */
  children: ReactNode;
}

const createHeader = (titleTestID: string, descriptionTestID: string) =>
  function EnrollmentHeader({ title, description, children }: EnrollmentHeaderProps) {
    return (
      <View style={styles.header}>
        <RivuzeText role="heading" autoAccessibilityFocus testID={titleTestID} style={styles.title}>
          {title}
        </RivuzeText>
        <RivuzeText testID={descriptionTestID}>{description}</RivuzeText>
        {children}
      </View>
    );
  };

export const CreateVoiceProfileHeader = createHeader(
  'vbmCreateVoiceProfileTitle',
  'vbmCreateVoiceProfileDescription',
);
export const VBMReEnrollmentHeader = createHeader('VBMReEnrollTitle', 'VBMReEnrollDescription');

const styles = StyleSheet.create({
  header: { alignItems: 'flex-start', gap: rivuzeSpacing.base, marginBottom: rivuzeSpacing.medium },
  title: {
    ...rivuzeFontsV2.extraLarge,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
});
