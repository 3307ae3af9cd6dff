import { useEffect } from 'react';

import { replace } from '#core/navigation';
import { OobeWaitingPage } from '#onboarding/frame';

import { useBandModel } from '../useBandModel';

const FIRST_PAGES = { rossel: 'KeepConnectedEduPage', qzv: 'NightModeEduPage' } as const;

/** Gives its place to the band's first page. Any other device has nothing to learn here. */
export function InitialViewWithStatum({ onComplete }: { onComplete: () => void }) {
  const model = useBandModel();

  useEffect(() => {
    if (model === 'unknown') onComplete();
    else replace(FIRST_PAGES[model]);
  }, [model, onComplete]);

  return <OobeWaitingPage />;
}
