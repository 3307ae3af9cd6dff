import { useEffect } from 'react';

import { replace } from '#core/navigation';
import { OobeWaitingPage } from '#onboarding/frame';

import { useBandModel } from '../useBandModel';

const FIRST_PAGES = { rossel: 'KeepConnectedEduPage', qzv: 'NightModeEduPage' } as const;

/** Opens the first page about the band. For other devices, there's nothing to explain here. */
export function InitialViewWithStatum({ onComplete }: { onComplete: () => void }) {
  const model = useBandModel();

  useEffect(() => {
    if (model === 'unknown') onComplete();
    else replace(FIRST_PAGES[model]);
  }, [model, onComplete]);

  return <OobeWaitingPage />;
}
