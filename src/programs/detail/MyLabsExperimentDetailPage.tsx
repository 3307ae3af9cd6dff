import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { perfComponentAnalysis } from '#platform/metrics';
import {
  ConnectivityCheckActivityIndicator,
  ConnectivityCheckWrapper,
  useAsyncLoader,
} from '#programs/page-parts';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { DETAIL_PAGE_NAME } from './detailPage';
import { DetailPageMain } from './DetailPageMain';
import { loadProgram } from './loadProgram';
import { HERO_IMAGE_SIZE } from './ProgramHeader';
import { getString } from './strings';

/** Links open this page, and aren't held to its type. */
const Params = v.object({
  catalogExperimentId: v.pipe(v.string(), v.nonEmpty()),
  revisionId: v.optional(v.string()),
  userExperimentId: v.optional(v.string()),
});

const BARS = { loading: true, showImmediately: true, width: '100%' } as const;

const Loading = () => (
  <View style={styles.loading}>
    <RivuzeFixedSkeletonLoading {...BARS} height={HERO_IMAGE_SIZE} />
    <RivuzeFixedSkeletonLoading
      {...BARS}
      height={rivuzeSpacing.base}
      lines={5}
      accessible={false}
    />
  </View>
);

function LoadedProgram(params: v.InferOutput<typeof Params>) {
  const { catalogExperimentId: contentId, userExperimentId } = params;
  const [revisionId, setRevisionId] = useState(params.revisionId);
  const load = useCallback(() => loadProgram(contentId, revisionId), [contentId, revisionId]);
  const program = useAsyncLoader(load);

  switch (program.status) {
    case 'loading':
      return (
        <ConnectivityCheckWrapper onReconnect={program.reload}>
          <Loading />
        </ConnectivityCheckWrapper>
      );
    case 'error':
      return <ConnectivityCheckActivityIndicator hasFailed onReconnect={program.reload} />;
    case 'success':
      return (
        <DetailPageMain
          content={program.value}
          userExperimentId={userExperimentId}
          onOutdated={() => {
            setRevisionId(undefined);
            program.reload();
          }}
        />
      );
  }
}

/** A program of the catalog, before, while and after the person follows it. */
function MyLabsDetailPageTopLevelComponent() {
  const params = v.safeParse(Params, usePageParams<'MyLabsExperimentDetailPage'>());

  return (
    <RivuzeNavigationScrollingChildPage title={getString('page_title')}>
      {params.success ? (
        // A link may give the open page another program.
        <LoadedProgram key={JSON.stringify(params.output)} {...params.output} />
      ) : (
        <RivuzeFullPageErrorMessage />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

export default perfComponentAnalysis(DETAIL_PAGE_NAME)(MyLabsDetailPageTopLevelComponent);

const styles = StyleSheet.create({
  loading: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
});
