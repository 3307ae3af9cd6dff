import { StyleSheet } from 'react-native';

import { SettingSection } from '#ui/lists';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { sendFeedback } from './actions';
import { getString } from './strings';

export function TesterFeedback() {
  return (
    <SettingSection title={getString('settings_tester_title')} usePadding>
      <RivuzeText style={styles.text}>{getString('settings_tester_text')}</RivuzeText>
      <RivuzeSecondaryButton title={getString('settings_tester_button')} onPress={sendFeedback} />
    </SettingSection>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: rivuzeSpacing.base } });
