import { navigate } from '#core/navigation';

import type { AssessmentEndCallback, AssessmentOutcome } from '../../base/AssessmentOutcome';
import { log } from '../../base/log';
import { showErrorToast } from '../../base/toasts';
import { shownSessions } from './waitForResult';

/**
 * Closes the capture and the set-up page, and then opens the page for the result, if there will be
 * one.
 */
const endWith =
  (openPagesBeneath: () => void): AssessmentEndCallback =>
  ({ status, sessionIdToWaitFor, navigation }: AssessmentOutcome) => {
    log.info(`The assessment is ${status}: its pages close`);
    navigation.pop(2);
    if (status === 'error') showErrorToast('capture_leave_error');
    if (status !== 'completed') return;
    openPagesBeneath();
    // The service may answer while the page is still opening.
    if (sessionIdToWaitFor) shownSessions.add(sessionIdToWaitFor);
    navigate('BraskResultsPage', { arrivedFromAssessment: true, sessionIdToWaitFor });
  };

const openDomainPage = () => navigate('BraskMainPageWrapper', { pageToShow: 'DomainPage' });

// Callbacks for pages that open the set-up page. They differ by the page below.

/**
 * The domain page takes the welcome page's place, as the page in front only gets other parameters.
 */
export const assessmentCallbackAfterWelcomePage = endWith(openDomainPage);
export const assessmentCallbackAfterFeedCard = endWith(openDomainPage);
export const assessmentCallbackAfterDomainPage = endWith(() => {});
