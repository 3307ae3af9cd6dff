import { useEffect } from 'react';
import { BackHandler } from 'react-native';

import { playerLog } from '../monitoring';

interface FullscreenBackHandlerProps {
  isFullscreen: boolean;
  setFullscreen: (isFullscreen: boolean) => void;
}

/** Makes the phone's back button leave full screen instead of the page. */
export function FullscreenBackHandler(props: FullscreenBackHandlerProps): null {
  const { isFullscreen, setFullscreen } = props;

  useEffect(() => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      playerLog.debug('Back Button Pressed Received');
      if (!isFullscreen) return false;
      setFullscreen(false);
      playerLog.debug('Back Button Handler Exiting Fullscreen');
      return true;
    });
    playerLog.debug('registered hardwareBackPress Handler');
    return () => subscription.remove();
  }, [isFullscreen, setFullscreen]);

  return null;
}
