export { useAsyncLoader } from './useAsyncLoader';
