/*
 * Turns the phase of an edit session into what is seen: a network error, a server error or the
 * loading cover. It keeps no state, and passes the session's own functions to the error sheets.
 */
import type { EditType } from './editSleepSession';
import { SleepEditSessionErrorPage } from './SleepEditSessionErrorPage';
import { SleepEditSessionLoadingPage } from './SleepEditSessionLoadingPage';
import type { SleepEditSession } from './useSleepEditSession';

interface SleepEditSessionSheetsProps {
  editType: EditType;
  session: SleepEditSession;
}

/** What covers the screen while a change is on its way, and when it has failed. */
export function SleepEditSessionSheets({ editType, session }: SleepEditSessionSheetsProps) {
  // Holds one value at a time, so at most one of the three below is visible. Any other phase shows
  // none of them.
  const { phase } = session;
  const shared = {
    editType,
    onCloseErrorPage: session.closeError,
    onPressTryAgainButton: () => void session.tryAgain(),
  };

  return (
    <>
      <SleepEditSessionErrorPage
        {...shared}
        errorType="network"
        showErrorPage={phase === 'networkError'}
      />
      <SleepEditSessionErrorPage
        {...shared}
        errorType="server"
        showErrorPage={phase === 'serverError'}
      />
      <SleepEditSessionLoadingPage isEditSessionLoading={phase === 'loading'} />
    </>
  );
}
