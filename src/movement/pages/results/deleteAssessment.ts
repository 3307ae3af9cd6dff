import type { PageHandle } from '#core/navigation';
import { dispatch, getActionCreators, getState } from '#core/store';
import { requestFeedReload } from '#home/feed';

import { sessionDataActions } from '../../assessments/history';
import type { SessionDataResult } from '../../base/records';
import { showFailureToast } from '../../base/toasts';

/** Removes a result from the list on the phone, without waiting for the history. */
function takeOffList({ id }: SessionDataResult): void {
  const { sessionDataResults: results = [] } =
    getState().braskDomain?.sessionDataResultsState ?? {};
  const others = results.filter((result) => result.id !== id);
  if (others.length === results.length) return;

  const actions = getActionCreators();
  const [newest] = others;
  // Older results may not have been loaded yet.
  dispatch(actions.setSessionDataResults(newest && others));
  dispatch(actions.setSelectedSessionDataResult(newest));
}

/** Deletes an assessment, and closes the page that has shown it. */
export async function deleteAssessment(result: SessionDataResult, page: PageHandle): Promise<void> {
  try {
    await sessionDataActions.deleteSession(result);
  } catch (error) {
    await showFailureToast('results_page_delete_failed', error);
    return;
  }
  page.goBack();
  takeOffList(result);
  await sessionDataActions
    .loadSessionDataResults({ overwrites: true, updatesSelection: true })
    // An error is in the store already.
    .catch(() => {});
  // Only now is it known whether home has to invite the person again.
  requestFeedReload({ domain: 'Movement' });
}
