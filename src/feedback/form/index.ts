export { openFeedbackForm } from './openFeedbackForm';
export { initializePreviaFeedbackShakeDetection } from './previa/initializePreviaFeedbackShakeDetection';
export { sendFeedbackViaPrevia } from './previa/sendFeedbackViaPrevia';
