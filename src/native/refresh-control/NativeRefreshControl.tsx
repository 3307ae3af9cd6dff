import { RefreshControl, type RefreshControlProps } from 'react-native';

import { isIOS } from '#native';

/**
 * The phone's refresh control. iOS adds the offset to the distance that a finger has to pull, so
 * there the spinner only moves below the header once it turns.
 */
export function NativeRefreshControl({ progressViewOffset, ...rest }: RefreshControlProps) {
  return (
    <RefreshControl
      {...rest}
      progressViewOffset={isIOS() && !rest.refreshing ? 0 : progressViewOffset}
    />
  );
}
