import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

type BraskCommonButtonProps = ComponentProps<typeof RivuzePrimaryButton>;

/** The large button for the main action of a page or a sheet. */
export const BraskCommonButton = (props: BraskCommonButtonProps) => (
  <RivuzePrimaryButton
    {...props}
    size="large"
    textStyle={[styles.caption, props.textStyle]}
    testID={props.testID ?? props.title}
  />
);

interface TutorialButtonPrimaryProps extends BraskCommonButtonProps {
  /** Whether a `TutorialButtonSecondary` follows. */
  hasButtonBelow?: boolean;
}

/** The main button under a card of the tutorial. */
export const TutorialButtonPrimary = ({
  hasButtonBelow = false,
  ...props
}: TutorialButtonPrimaryProps) => (
  <BraskCommonButton
    {...props}
    containerStyle={[styles.primary, hasButtonBelow && styles.aboveAnother, props.containerStyle]}
  />
);

interface TutorialButtonSecondaryProps {
  title: string;
  onPress: () => void;
  testID?: string;
}

export const TutorialButtonSecondary = ({
  title,
  onPress,
  testID = title,
}: TutorialButtonSecondaryProps) => (
  <RivuzeButtonTextTransparent
    title={title}
    testID={testID}
    buttonStyle={styles.secondary}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  caption: { lineHeight: rivuzeFontsV2.buttonLinkBase.lineHeight },
  primary: {
    marginHorizontal: rivuzeSpacing.medium,
    marginTop: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.large,
  },
  aboveAnother: { marginBottom: rivuzeSpacing.medium },
  secondary: {
    minWidth: 0,
    minHeight: rivuzeFontsV2.linkBase.lineHeight,
    marginHorizontal: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.medium,
  },
});
