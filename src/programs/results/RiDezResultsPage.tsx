import { useCallback, useEffect } from 'react';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { storeRateThisAppActionsTracker } from '#feedback/review';
import { useAsyncLoader } from '#platform/loading';
import { getString, useLabDomain } from '#programs/base';
import {
  ConnectivityCheckActivityIndicator,
  ContentPage,
  RenderErrorWrapper,
} from '#programs/page-parts';
import { useIsToastShown } from '#ui/toasts';

import { FAILURE_TOAST, findCompletedExperiment, loadResults } from './loadResults';
import { ResultsPageMain } from './ResultsPageMain';

const Params = v.object({ experimentInstanceId: v.pipe(v.string(), v.nonEmpty()) });

/** What is known already shows at once. */
function FinishedProgram({ instanceId }: { instanceId: string }) {
  const load = useCallback(() => loadResults(instanceId), [instanceId]);
  const { reload, ...loaded } = useAsyncLoader(load);
  const { components, results } = loaded.status === 'success' ? loaded.value : {};
  // The page says the same, and with a way on: once the toast doesn't any longer.
  const isToldByToast = useIsToastShown(FAILURE_TOAST);
  const status = loaded.status === 'error' && isToldByToast ? 'loading' : loaded.status;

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
      <ResultsPageMain
        wrapper={wrapper}
        program={program}
        // An answer brings newer ones.
        results={wrapper.results ?? results}
        status={status}
        onTryAgain={reload}
      />
    );
  }
  return (
    <ConnectivityCheckActivityIndicator hasFailed={status !== 'loading'} onTryAgain={reload} />
  );
}

/** The results of one time that the person followed a program to its end. */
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
