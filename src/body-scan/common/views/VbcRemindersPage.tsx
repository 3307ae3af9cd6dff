import { StyleSheet } from 'react-native';

import { back } from '#core/navigation';
import { RemindersView } from '#native/reminders';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeChildPageContainer } from '#ui/pages';

import { vbcLocalization } from '../../strings';

/** The phone's own page of scan reminders. */
export default function VbcRemindersPage() {
  return (
    <RivuzeChildPageContainer
      title={vbcLocalization('vbc_domain_page_header')}
      headerLeft={<RivuzeHeaderBackButton onPress={back} />}
    >
      <RemindersView style={styles.whole} />
    </RivuzeChildPageContainer>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
