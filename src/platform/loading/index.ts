export { createLastAnswers } from './createLastAnswers';
export { keepLastAnswer } from './keepLastAnswer';
export { useAskAgain } from './useAskAgain';
export { useAsyncLoader } from './useAsyncLoader';
export { useReturn } from './useReturn';
