import { StyleSheet, View } from 'react-native';

import { LoadingState, useSlotWidgets } from '#home/slot-widgets';
import {
  RivuzeAccessoryRefreshControl,
  RivuzeFullPageErrorMessage,
  RivuzeScrollingPageList,
} from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const PAGE_ID = 'SleepSinglesDetails';
const SLOT_NAME = 'DetailPageContent';

function TextItem({ text }: { text: string }) {
  return (
    <View style={styles.text}>
      <RivuzeText>{text}</RivuzeText>
    </View>
  );
}

const LOADING = { key: 'loading-list-item', component: TextItem, data: { text: 'Loading' } };
const EMPTY = { key: 'empty-list-item', component: TextItem, data: { text: 'No Data' } };

/** What the presentation service places on the page of a piece of sleep content. */
export function DebugSleepSinglesPage({ singlesId }: { singlesId: string }) {
  const { loadingState, slotWidgets, reload } = useSlotWidgets(
    {
      getPlacementsRequest: {
        pageSlotMappings: { [PAGE_ID]: [SLOT_NAME] },
        requestContext: { customMetadata: { singlesId, contentId: singlesId } },
      },
    },
    { reloadOnRequestChange: true },
  );
  const isLoading = loadingState === LoadingState.Loading;
  if (loadingState === LoadingState.Failed) {
    return <RivuzeFullPageErrorMessage networkErrorType="GenericError" onPressTryAgain={reload} />;
  }

  const slot = slotWidgets
    ?.asScrollingPageListItems()
    .get({ pageId: PAGE_ID, slotName: SLOT_NAME });
  const widgets = slot?.widgets.map(({ data }) => data) ?? [];
  const isEmpty = !isLoading && widgets.length === 0;

  return (
    <RivuzeScrollingPageList
      testID="scrolling-page-list"
      containerStyle={styles.page}
      listData={[...widgets, ...(isLoading ? [LOADING] : []), ...(isEmpty ? [EMPTY] : [])]}
      header={<View style={styles.line} />}
      refreshControl={
        <RivuzeAccessoryRefreshControl
          useRefreshing
          useRefreshCallback
          refreshing={isLoading}
          onRefresh={reload}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: rivuzeColorsV2.coreWhite },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: rivuzeColorsV2.core400 },
  text: { padding: rivuzeSpacing.outsideGutter },
});
