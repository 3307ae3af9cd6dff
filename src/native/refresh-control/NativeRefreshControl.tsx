export { RefreshControl as NativeRefreshControl } from 'react-native';
