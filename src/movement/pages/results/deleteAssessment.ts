import type { PageHandle } from '#core/navigation';
import { dispatch, getActionCreators, getState } from '#core/store';

import { sessionDataActions } from '../../assessments/history';
import type { SessionDataResult } from '../../base/records';
import { showErrorToast } from '../../base/toasts';

/** For when the history can't be loaded anew: that load is what usually takes it off the list. */
function takeOffList({ id }: SessionDataResult): void {
  const { sessionDataResults: results = [] } =
    getState().braskDomain?.sessionDataResultsState ?? {};
  const others = results.filter((result) => result.id !== id);
  if (others.length === results.length) return;

  const actions = getActionCreators();
  const [newest] = others;
  dispatch(actions.setSessionDataResults(others));
  dispatch(actions.setSelectedSessionDataResult(newest));
}

/** Closes the page that has shown it. */
export async function deleteAssessment(result: SessionDataResult, page: PageHandle): Promise<void> {
  try {
    await sessionDataActions.deleteSession(result);
  } catch (error) {
    showErrorToast('results_page_delete_failed', error);
    return;
  }
  page.goBack();
  try {
    await sessionDataActions.loadSessionDataResults({ overwrites: true, updatesSelection: true });
  } catch {
    takeOffList(result);
  }
}
