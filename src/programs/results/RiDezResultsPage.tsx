import { useCallback, useEffect } from 'react';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { storeRateThisAppActionsTracker } from '#feedback/review';
import { useAsyncLoader } from '#platform/loading';
import { getString, useLabDomain } from '#programs/base';
import {
  ConnectivityCheckActivityIndicator,
  ContentPage,
  KnownContent,
  RenderErrorWrapper,
} from '#programs/page-parts';

import { findCompletedExperiment, loadResults } from './loadResults';
import { ResultsPageMain } from './ResultsPageMain';

const Params = v.object({ experimentInstanceId: v.pipe(v.string(), v.nonEmpty()) });

/** Loads a program's results. What is already known shows at once. */
function FinishedProgram({ instanceId }: { instanceId: string }) {
  const load = useCallback(() => loadResults(instanceId), [instanceId]);
  const { status, value: components, reload, reloadWithoutSpinner } = useAsyncLoader(load);

  const wrapper = useLabDomain((lab) => findCompletedExperiment(lab, instanceId));
  const heldComponents = useLabDomain(
    (lab) =>
      wrapper &&
      lab.completedProgramContentIdsToProgramComponents[
        wrapper.userExperimentInstance.experimentId
      ],
  );
  const program = components ?? heldComponents;

  if (wrapper && program) {
    return (
      <KnownContent
        status={status}
        failureText={getString('ridez_experiment_details_error')}
        onTryAgain={reloadWithoutSpinner}
      >
        <ResultsPageMain wrapper={wrapper} program={program} isLoaded={status === 'success'} />
      </KnownContent>
    );
  }
  return (
    <ConnectivityCheckActivityIndicator hasFailed={status !== 'loading'} onTryAgain={reload} />
  );
}

/** The page for the results of one completed program. */
export default function RiDezResultsPage() {
  const params = usePageParams<'RiDezResultsPage'>();
  useEffect(() => storeRateThisAppActionsTracker('hasUserOpenedACompletedLabReportPage', true), []);

  return (
    <ContentPage
      title={getString('ridez_results_page_title')}
      schema={Params}
      params={params}
      shouldRenderSyncSpinner={false}
    >
      {({ experimentInstanceId }) => (
        <RenderErrorWrapper errorSource="RiDezResultsPage">
          <FinishedProgram instanceId={experimentInstanceId} />
        </RenderErrorWrapper>
      )}
    </ContentPage>
  );
}
