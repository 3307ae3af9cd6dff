import { useState } from 'react';

import { forgetBand } from '#connectivity/removal';
import { describeError, Log } from '#platform/utilities';
import { toastApi } from '#ui/toasts';

import { getString } from '../strings';

/**
 * Asks whether to forget the band, does so, and then calls `afterwards`. Without the band, the
 * message disappears.
 */
export function useBandRemoval(afterwards?: () => Promise<void>) {
  const [step, setStep] = useState<'idle' | 'asking' | 'removing'>('idle');

  async function remove() {
    setStep('removing');
    try {
      await forgetBand();
      await afterwards?.();
    } catch (error) {
      Log.error('FullScreenModal', `The band wasn't removed: ${describeError(error)}`);
      toastApi.showToast({
        toastCategory: 'connectivity',
        toastID: 'full_page_remove_band_error',
        toastType: 'error',
        text: getString('full_page_remove_band_error'),
      });
    }
    setStep('idle');
  }

  return {
    button: { isLoading: step === 'removing', onPress: () => setStep('asking') },
    sheet: {
      isVisible: step === 'asking',
      onActionPress: () => void remove(),
      onCancelPress: () => setStep('idle'),
    },
  };
}
