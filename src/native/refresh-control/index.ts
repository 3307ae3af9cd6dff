export { NativeRefreshControl } from './NativeRefreshControl';
