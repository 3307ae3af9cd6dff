import { useCallback, useEffect, useRef, useState } from 'react';
import * as v from 'valibot';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { usePageParams } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { perfPageAnalysis } from '#platform/metrics';
import { ConnectivityCheckActivityIndicator, ContentPage } from '#programs/page-parts';

import { DETAIL_PAGE_NAME } from './detailPage';
import { DetailPageMain } from './DetailPageMain';
import { learnWhatRuns, loadProgram } from './loadProgram';
import { getString } from './strings';

const Params = v.object({
  catalogExperimentId: v.pipe(v.string(), v.nonEmpty()),
  revisionId: v.optional(v.string()),
  userExperimentId: v.optional(v.string()),
});

function LoadedProgram(params: v.InferOutput<typeof Params>) {
  const { catalogExperimentId: contentId, userExperimentId } = params;
  const [revisionId, setRevisionId] = useState(params.revisionId);
  const load = useCallback(() => loadProgram(contentId, revisionId), [contentId, revisionId]);
  const program = useAsyncLoader(load);
  const today = useMidnightRolloverLocalDateRefresh();
  const knownOn = useRef(today);

  // A program ends at midnight. The page stays as it is meanwhile.
  useEffect(() => {
    if (today === knownOn.current) return;
    knownOn.current = today;
    learnWhatRuns();
  }, [today]);

  if (program.status !== 'success') {
    return (
      <ConnectivityCheckActivityIndicator
        hasFailed={program.status === 'error'}
        onTryAgain={program.reload}
      />
    );
  }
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

/** A program of the catalog, before, while and after the person follows it. */
const MyLabsDetailPageTopLevelComponent = () => (
  <ContentPage
    title={getString('page_title')}
    schema={Params}
    params={usePageParams<'MyLabsExperimentDetailPage'>()}
  >
    {(program) => <LoadedProgram {...program} />}
  </ContentPage>
);

export default perfPageAnalysis(DETAIL_PAGE_NAME)(MyLabsDetailPageTopLevelComponent);
