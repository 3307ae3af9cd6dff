import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { NativePicker } from '#native/picker';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeChildPageContainer } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { DebugSleepSinglesPage } from './DebugSleepSinglesPage';

/** The service doesn't know the last id. */
const CONTENT_IDS = ['sleep-shore', 'sleep-moonrise', 'sleep-story', 'sleep-retired'];
const ITEMS = CONTENT_IDS.map((id) => ({ label: id, value: id }));

export default function DebugZpxPage() {
  const [singlesId, setSinglesId] = useState('sleep-shore');

  return (
    <RivuzeChildPageContainer
      title="Sleep content"
      headerLeft={<RivuzeHeaderBackButton onPress={() => back()} />}
    >
      <View style={styles.picker}>
        <NativePicker
          accessibilityLabel="Content"
          items={ITEMS}
          selectedValue={singlesId}
          onValueChange={setSinglesId}
        />
      </View>
      <DebugSleepSinglesPage singlesId={singlesId} />
    </RivuzeChildPageContainer>
  );
}

const styles = StyleSheet.create({ picker: { padding: rivuzeSpacing.outsideGutter } });
