/*
 * Shows a centred title, a text and a link for trying again. It keeps no state and loads nothing
 * itself: a press just calls `onTryAgain`, so the caller has to start the loading and decide when
 * the message goes away.
 */
import { StyleSheet, View } from 'react-native';

import { getString } from '#fitness-plan/strings';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** In place of workouts that couldn't be loaded. */
export const MissingError = ({ onTryAgain }: { onTryAgain: () => void }) => (
  <View style={styles.error}>
    <RivuzeText style={styles.title}>{getString('fitness_hub_error_title')}</RivuzeText>
    <RivuzeText style={styles.text}>{getString('fitness_hub_error_body')}</RivuzeText>
    <RivuzeLinkButton text={getString('fitness_hub_error_try_again')} onPress={onTryAgain} />
  </View>
);

/**
 * `alignItems` centres the elements, while `textAlign` is needed for the lines of a text that
 * wraps.
 */
const styles = StyleSheet.create({
  error: { alignItems: 'center', gap: rivuzeSpacing.small, paddingVertical: rivuzeSpacing.medium },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.baseText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
