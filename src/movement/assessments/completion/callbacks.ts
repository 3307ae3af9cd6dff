import { navigate } from '#core/navigation';

import type { AssessmentEndCallback, AssessmentOutcome } from '../../base/AssessmentOutcome';
import { log } from '../../base/log';
import { showErrorToast } from '../../base/toasts';

/** Closes the capture and the set-up page. Then the result is shown, if there will be one. */
const endWith =
  (openPagesBeneath: () => void): AssessmentEndCallback =>
  ({ status, sessionIdToWaitFor, navigation }: AssessmentOutcome) => {
    log.info(`The assessment is ${status}: its pages close`);
    navigation.pop(2);
    if (status === 'error') showErrorToast('capture_leave_error');
    if (status !== 'completed') return;
    openPagesBeneath();
    navigate('BraskResultsPage', { arrivedFromAssessment: true, sessionIdToWaitFor });
  };

const openDomainPage = () => navigate('BraskMainPageWrapper', { pageToShow: 'DomainPage' });

// For those who open the set-up page, by where they stand.

/** The page in front only gets other parameters: the domain page takes the welcome page's place. */
export const assessmentCallbackAfterWelcomePage = endWith(openDomainPage);
export const assessmentCallbackAfterFeedCard = endWith(openDomainPage);
export const assessmentCallbackAfterDomainPage = endWith(() => {});
