import type { AssessmentEndCallback } from '../../common/AssessmentOutcome';

// For those who open the set-up page, by where they stand. Not built yet: they only close.
const closeBoth: AssessmentEndCallback = ({ navigation }) => navigation.pop(2);

export const assessmentCallbackAfterWelcomePage = closeBoth;
export const assessmentCallbackAfterFeedCard = closeBoth;
export const assessmentCallbackAfterDomainPage = closeBoth;
