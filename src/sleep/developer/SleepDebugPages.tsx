import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { createRelativeTimesToInvalidate } from '#biometrics/data';
import { navigate, navigateByName } from '#core/navigation';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeListItem, RowList } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { sleepSummaries } from '../data/summary';
import { CacheDatePicker } from './CacheDatePicker';
import { createSampleSingle, type SampleType } from './content/sampleSingles';

const play = (type: SampleType) => () =>
  navigate('SinglesStaticInProgressPage', createSampleSingle(type));

/** Pretends that the band was last synced on a certain day. */
function SummaryCache() {
  const [date, setDate] = useState(() => DateTime.now().toISODate());

  function forgetSince(chosen: string) {
    setDate(chosen);
    const since = createRelativeTimesToInvalidate(DateTime.fromISO(chosen), DateTime.now());
    void sleepSummaries.invalidate(since ?? []);
  }

  return (
    <View style={styles.cache}>
      <RivuzeText>Nights since this day are asked for again when a page shows them.</RivuzeText>
      <CacheDatePicker selectedDate={date} onDatePicked={forgetSince} />
    </View>
  );
}

export default function SleepDebugPages() {
  return (
    <RivuzeNavigationScrollingChildPage title="Sleep">
      <RowList>
        <RivuzeListItem name="Overrides" onPress={() => navigateByName('SleepComponentsPage')} />
        <RivuzeListItem name="Events" onPress={() => navigateByName('SleepEventsDebugPage')} />
        <RivuzeListItem name="Placed content" onPress={() => navigateByName('DebugZpxPage')} />
        <RivuzeListItem name="Play a sound" onPress={play('Sounds')} />
        <RivuzeListItem name="Play a video" onPress={play('Video')} />
      </RowList>
      <RivuzeSectionHeaderEmphasized title="Cached nights" />
      <SummaryCache />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  cache: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
