import { useMemo, type ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { useIsPageFocused, useOptionalPageHandle } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeHeaderBackButton, RivuzeHeaderChild } from '#ui/headers';
import { RivuzeAccessoryRefreshControl, RivuzeScrollingPageList } from '#ui/pages';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { PostWorkoutSummaryBackgroundImage } from './PostWorkoutSummaryBackgroundImage';
import { SummaryBeginning, type SummaryBeginningProps } from './SummaryBeginning';
import type { SummaryCards } from './useSummaryCards';

interface PostWorkoutSummaryPageProps extends SummaryBeginningProps {
  /** The summary's cards. Until there are any, the page shows what the phone knows. */
  cards: SummaryCards['cards'];
  isLoading: boolean;
  headerRight?: ReactNode;
  onRefresh: () => void;
  /** The sync's toasts that are hidden, as the caller shows its own. */
  blocklistedToastIds: readonly string[] | 'all';
}

/** The cards that the presentation service has chosen for a workout. */
export default function PostWorkoutSummaryPage(props: PostWorkoutSummaryPageProps) {
  const page = useOptionalPageHandle();
  const isFocused = useIsPageFocused();
  const { cards, workout, notice, children } = props;
  const beginning = useMemo(
    () => [{ key: 'beginning', component: SummaryBeginning, data: { workout, notice, children } }],
    [workout, notice, children],
  );

  return (
    <View style={styles.page}>
      {isFocused && <StatusBar barStyle="light-content" />}
      <PostWorkoutSummaryBackgroundImage contentId={workout?.session.labsHealthContentId} />
      <RivuzeScrollingPageList
        testID="page-scrolling-list"
        containerStyle={styles.transparent}
        shouldRenderSyncSpinner={false}
        listData={cards.length > 0 ? cards : beginning}
        overrideListProps={{ style: styles.transparent }}
        header={
          <RivuzeHeaderChild
            testID="header"
            title={liveWorkoutLocalization.getString('post_workout_summary_title')}
            titleStyleOverride={styles.title}
            upperCaseTitle={false}
            headerRight={props.headerRight}
            headerLeft={
              <RivuzeHeaderBackButton color={rivuzeColorsV2.coreWhite} onPress={page?.goBack} />
            }
          />
        }
        refreshControl={
          <RivuzeAccessoryRefreshControl
            testID="refresh-control"
            useRefreshing
            refreshing={props.isLoading}
            useRefreshCallback
            onRefresh={props.onRefresh}
            blocklistedToastIds={props.blocklistedToastIds}
          />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.coreWhite },
  transparent: { backgroundColor: 'transparent' },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.coreWhite },
});
