import { useEffect } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';

import { refreshPlan } from './startPlan';

/** Keeps the plan's week up to date on a page, by loading it again when a day begins. */
export function useTodaysPlan(): void {
  const today = useMidnightRolloverLocalDateRefresh();
  useEffect(() => void refreshPlan(), [today]);
}
