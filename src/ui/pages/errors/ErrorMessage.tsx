/*
 * Lays out an error as an optional picture, a heading, a message and an optional button. It holds
 * no state and picks no texts for the error: the caller passes them in, and only the button's
 * title comes from the common strings.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import type { Picture } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface ErrorMessageProps {
  picture?: Picture;
  title: string;
  message: string;
  /** Without it, there is no button. */
  onTryAgain?: () => void;
  testID?: string;
}

/** Takes the free height: the words in its middle, the button at its bottom. */
export function ErrorMessage(props: ErrorMessageProps) {
  // The picture is a component, not an element. It needs a capitalized name here, because JSX
  // takes a lowercase tag for a built-in element.
  const { picture: Illustration, title, message, onTryAgain, testID } = props;

  return (
    <View testID={testID} style={styles.page}>
      <View role="alert" style={styles.words}>
        {Illustration && <Illustration style={styles.picture} />}
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {title}
        </RivuzeText>
        <RivuzeText style={styles.message}>{message}</RivuzeText>
      </View>
      {onTryAgain && (
        <RivuzeButtonTextStandard
          title={commonStrings.getString('try_again')}
          onPress={onTryAgain}
        />
      )}
    </View>
  );
}

/**
 * Both `page` and `words` grow: the first takes the parent's free height, the second takes what
 * the button leaves and so pushes it down. `alignSelf` keeps the full width even in a parent that
 * centers its children.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignSelf: 'stretch',
    gap: rivuzeSpacing.medium,
    padding: rivuzeSpacing.outsideGutter,
  },
  words: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: rivuzeSpacing.small },
  picture: { marginBottom: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  message: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
