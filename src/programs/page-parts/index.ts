export {
  ConnectivityCheckActivityIndicator,
  ConnectivityCheckWrapper,
} from './guards/ConnectivityCheckWrapper';
export { RenderErrorWrapper } from './guards/RenderErrorWrapper';
export { useAsyncLoader, type AsyncLoaderState } from './guards/useAsyncLoader';
export * from './notBuilt';
