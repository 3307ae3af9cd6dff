import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeSpacing } from '#ui/tokens';

interface PrivacyFormProps {
  footer: ReactNode;
  children: ReactNode;
}

/** A page's content with a footer at the bottom. It fills the height and has its own margins. */
export function PrivacyForm({ footer, children }: PrivacyFormProps) {
  return (
    <View style={styles.form}>
      <View style={styles.content}>{children}</View>
      {footer}
    </View>
  );
}

interface PrivacyContentWithButtonProps {
  buttonTitle: string;
  onButtonClick: () => void;
  testID?: string;
  children: ReactNode;
}

export function PrivacyContentWithButton(props: PrivacyContentWithButtonProps) {
  const { buttonTitle, onButtonClick, testID, children } = props;
  return (
    <PrivacyForm
      footer={
        <RivuzeButtonTextStandard title={buttonTitle} onPress={onButtonClick} testID={testID} />
      }
    >
      {children}
    </PrivacyForm>
  );
}

const styles = StyleSheet.create({
  form: {
    flexGrow: 1,
    gap: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.medium,
  },
  content: { flexGrow: 1 },
});
