import { ScrollView, StyleSheet } from 'react-native';

import { navigateTopLevel } from '#core/navigation';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { ClearOobeButton } from './ClearOobeButton';

/** The debug page's "Control" tab. The page around it keeps it clear of the home bar. */
export function MainPage() {
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <RivuzePrimaryButton
        title="Start OOBE"
        testID="StartOobeButton"
        onPress={() => navigateTopLevel('TopLevelOobe')}
      />
      <ClearOobeButton title="Clear OOBE" />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
  },
});
