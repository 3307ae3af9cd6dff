import type { PageHandle } from '#core/navigation';
import { dispatch, getActionCreators, getState } from '#core/store';

import { sessionDataActions } from '../../assessments/history';
import type { SessionDataResult } from '../../base/records';
import { showFailureToast } from '../../base/toasts';

/** Without waiting for the history: the phone keeps what is on the list. */
function takeOffList({ id }: SessionDataResult): void {
  const { sessionDataResults: results = [] } =
    getState().braskDomain?.sessionDataResultsState ?? {};
  const others = results.filter((result) => result.id !== id);
  if (others.length === results.length) return;

  const actions = getActionCreators();
  const [newest] = others;
  // Older ones may not have been loaded yet.
  dispatch(actions.setSessionDataResults(newest && others));
  dispatch(actions.setSelectedSessionDataResult(newest));
}

/** Closes the page that has shown it. */
export async function deleteAssessment(result: SessionDataResult, page: PageHandle): Promise<void> {
  try {
    await sessionDataActions.deleteSession(result);
  } catch (error) {
    await showFailureToast('results_page_delete_failed', error);
    return;
  }
  page.goBack();
  takeOffList(result);
  // The store knows what went wrong.
  await sessionDataActions
    .loadSessionDataResults({ overwrites: true, updatesSelection: true })
    .catch(() => {});
}
