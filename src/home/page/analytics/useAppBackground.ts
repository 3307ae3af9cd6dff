import { useEffect } from 'react';

import { homePageLog } from '#home/feed';
import { onAppStateChange } from '#native';

const logChange = (state: string) =>
  homePageLog.info(`[useAppBackground] App state changed to ${state}`);

export function useAppBackground(): void {
  useEffect(() => onAppStateChange(logChange), []);
}
