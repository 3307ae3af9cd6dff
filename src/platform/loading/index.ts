export { useAskAgain } from './useAskAgain';
export { useAsyncLoader } from './useAsyncLoader';
