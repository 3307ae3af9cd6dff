/*
 * Shows the page for one slot, given by a page id and a slot name in the navigation parameters.
 * The outer component checks these, and only valid ones reach Sections, which requests the slot's
 * widgets. Sections then chooses between content, skeleton, error and empty message, and the order
 * of its checks matters.
 */
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { LoadingState, useSlotWidgets } from '#home/slot-widgets';
import { perfPageAnalysis } from '#platform/metrics';
import { NotUpdated } from '#programs/page-parts';
import { SearchEmptyIcon } from '#programs/pictures';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import {
  PageMessage,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

const HERO_HEIGHT = 200;

/** The parameters are checked, as actions from the server open this page too. */
const Params = v.object({
  pageId: v.pipe(v.string(), v.nonEmpty()),
  slotName: v.pipe(v.string(), v.nonEmpty()),
  requestCustomMetadata: v.optional(v.record(v.string(), v.string())),
});

function Loading() {
  // The constant assertion keeps the width as the literal '100%' instead of any string.
  const bars = { loading: true, showImmediately: true, width: '100%' } as const;
  return (
    <View style={styles.loading}>
      <RivuzeFixedSkeletonLoading {...bars} height={HERO_HEIGHT} />
      <RivuzeFixedSkeletonLoading
        {...bars}
        height={rivuzeSpacing.base}
        lines={4}
        accessible={false}
      />
    </View>
  );
}

function Sections({ requestCustomMetadata, ...slot }: v.InferOutput<typeof Params>) {
  const { loadingState, error, slotWidgets, reload, reloadWithoutSpinner } = useSlotWidgets(
    {
      getPlacementsRequest: {
        pageSlotMappings: { [slot.pageId]: [slot.slotName] },
        requestContext: { customMetadata: requestCustomMetadata },
      },
    },
    { reloadOnRequestChange: true, shouldLogImpressions: true, showsLastAnswer: true },
  );
  // An answer that isn't there yet, or that lacks this slot, counts as an empty list.
  const sections = slotWidgets?.asScrollingPageListItems().get(slot)?.widgets ?? [];

  // Comes first so that sections already present stay visible during a reload or after a failure.
  // An error then adds a notice above them, whose retry runs without the spinner.
  if (sections.length > 0) {
    return (
      <>
        {error && <NotUpdated onTryAgain={reloadWithoutSpinner} />}
        {sections.map(({ data: { component: Section, key, data } }) => (
          <Section key={key} {...data} />
        ))}
      </>
    );
  }
  if (loadingState === LoadingState.Loading) return <Loading />;
  // Failed widgets count as an error only when no section could be shown. Without this check, a
  // slot whose widgets all failed would be presented as empty.
  if (error || slotWidgets?.asElements().get(slot)?.failedWidgets.length) {
    return <RivuzeFullPageErrorMessage onPressTryAgain={reload} />;
  }
  return (
    <PageMessage
      picture={SearchEmptyIcon}
      title={getString('detail_page_empty_title')}
      text={getString('detail_page_empty_message')}
    />
  );
}

/** Shows one slot of the presentation service, section by section. */
function DomainDetailPage() {
  // Returns a failure instead of throwing, for instance for an empty page id. The error message
  // then has no retry, since the same parameters would fail again.
  const params = v.safeParse(Params, usePageParams<'MyLabsDomainDetailPage'>());

  return (
    <RivuzeNavigationScrollingChildPage title={getString('detail_page_title')}>
      {params.success ? (
        <Sections {...params.output} />
      ) : (
        <RivuzeFullPageErrorMessage networkErrorType="GenericError" />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

/**
 * Wraps the page for measuring and gets the hook itself, not its result, because hooks can't be
 * called at module level.
 */
export default perfPageAnalysis('DomainDetailPage', usePageParams)(DomainDetailPage);

const styles = StyleSheet.create({
  loading: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
});
