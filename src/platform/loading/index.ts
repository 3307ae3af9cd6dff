export { createLastAnswers, withinLimit, type LastAnswers } from './createLastAnswers';
export { keepLastAnswer } from './keepLastAnswer';
export { useAskAgain } from './useAskAgain';
export { useAsyncLoader } from './useAsyncLoader';
