import type { DataDeletionScope } from '#core/manifest';
import { dispatch, getActionCreators } from '#core/store';

import { forgetResults } from '../../common/resultCache';
import { forgetStoredValues } from '../../common/storedValues';

function forgetResultsOfPerson() {
  forgetResults();
  dispatch(getActionCreators().resetBraskDomain());
}

/** The phone's own records of the person go with every sign-out. */
export async function deleteOnLogout(): Promise<void> {
  forgetResultsOfPerson();
}

export async function deleteOnAppDataDeletionRequested(scope: DataDeletionScope): Promise<void> {
  if (scope !== 'Brask' && scope !== 'All') return;
  forgetResultsOfPerson();
  await forgetStoredValues();
}
