import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { useReturn } from '#platform/loading';
import { labDomainDynamicLogEvent } from '#programs/base';
import { RivuzeScrollTabs } from '#ui/buttons';
import { RivuzeHeaderBackButton, RivuzeHeaderChild } from '#ui/headers';
import { rivuzeColorsV2 } from '#ui/tokens';

import { BaseScrollingPageList } from '../BaseScrollingPageList';
import { getString } from '../page/strings';
import { PROGRAMS_TAB, SAVED_LIST_TABS } from './savedListTabs';
import { useSavedListRows } from './useSavedListRows';

/** Shows what the person has saved, by its kind. */
export default function MyLabsSavedListIndex() {
  const [tab, setTab] = useState(PROGRAMS_TAB);
  const { rows, isLoading, reload, reloadWithoutSpinner } = useSavedListRows(tab);
  /** Only a pull shows a spinner. During other loads, known cards stay. */
  const [wasPulled, setWasPulled] = useState(false);
  useReturn(reloadWithoutSpinner);

  useEffect(() => void labDomainDynamicLogEvent('labs_browse_saved_list_page_view', {}), []);

  return (
    <BaseScrollingPageList
      testID="saved-list-page"
      header={
        <View style={styles.header}>
          <RivuzeHeaderChild
            title={getString('saved_list')}
            headerLeft={<RivuzeHeaderBackButton onPress={back} />}
          />
          <RivuzeScrollTabs
            tabs={SAVED_LIST_TABS}
            selectedTabIndex={SAVED_LIST_TABS.indexOf(tab)}
            onTabPressCallback={(_, pressed) => {
              setTab(pressed);
              reloadWithoutSpinner();
            }}
          />
        </View>
      }
      data={rows}
      loading={wasPulled && isLoading}
      onRefresh={() => {
        setWasPulled(true);
        reload();
      }}
    />
  );
}

const styles = StyleSheet.create({
  header: { borderBottomWidth: 1, borderBottomColor: rivuzeColorsV2.core300 },
});
