import { StatusBar, StyleSheet, View } from 'react-native';

import { useIsPageFocused, useOptionalPageHandle } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeHeaderBackButton, RivuzeHeaderChild } from '#ui/headers';
import { RivuzeAccessoryRefreshControl, RivuzeScrollingPageList } from '#ui/pages';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { PICTURE_BELOW_HEADER } from '../pictureMeasures';
import { PostWorkoutSummaryBackgroundImage } from './PostWorkoutSummaryBackgroundImage';
import { PostWorkoutSummaryWithoutCards } from './PostWorkoutSummaryWithoutCards';
import { usePostWorkoutSummaryPageData } from './usePostWorkoutSummaryPageData';

/** Leaves the header's picture free, as the first card does. */
const HeaderPicture = () => <View style={styles.headerPicture} />;

function Summary({ sessionId }: { sessionId: string }) {
  const page = useOptionalPageHandle();
  const isFocused = useIsPageFocused();
  const { scrollingPageItems, ...data } = usePostWorkoutSummaryPageData(sessionId);
  const hasCards = scrollingPageItems.length > 0;
  // A message needs the room, and has a picture of its own.
  const isMessage = !hasCards && data.state !== 'Loading';
  const withoutCards = [
    ...(isMessage ? [] : [{ key: 'picture', component: HeaderPicture }]),
    { key: 'without-cards', component: PostWorkoutSummaryWithoutCards, data },
  ];

  return (
    <View style={styles.page}>
      {isFocused && <StatusBar barStyle="light-content" />}
      <PostWorkoutSummaryBackgroundImage sessionId={sessionId} isHeaderOnly={isMessage} />
      <RivuzeScrollingPageList
        testID="page-scrolling-list"
        containerStyle={styles.transparent}
        shouldRenderSyncSpinner={false}
        listData={hasCards ? scrollingPageItems : withoutCards}
        overrideListProps={{ style: styles.transparent }}
        header={
          <RivuzeHeaderChild
            testID="header"
            title={liveWorkoutLocalization.getString('post_workout_summary_title')}
            titleStyleOverride={styles.title}
            upperCaseTitle={false}
            headerLeft={
              <RivuzeHeaderBackButton color={rivuzeColorsV2.coreWhite} onPress={page?.goBack} />
            }
          />
        }
        refreshControl={
          <RivuzeAccessoryRefreshControl
            testID="refresh-control"
            useRefreshing
            refreshing={data.state === 'Loading'}
            useRefreshCallback
            onRefresh={() => void data.onRefresh()}
            // Without cards, the page says itself what has gone wrong.
            blocklistedToastIds={hasCards ? undefined : 'all'}
          />
        }
      />
    </View>
  );
}

/** The cards that the presentation service chooses for a workout. */
export default function PostWorkoutSummaryPage({ sessionId }: { sessionId: string }) {
  // The cards are told their workout when they are loaded.
  return <Summary key={sessionId} sessionId={sessionId} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.coreWhite },
  transparent: { backgroundColor: 'transparent' },
  headerPicture: { height: PICTURE_BELOW_HEADER },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.coreWhite },
});
