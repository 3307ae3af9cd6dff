import { createLogger, describeError } from '#platform/utilities';
import { IcoDoneWhite, IcoInfoWhite } from '#ui/icons';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { saveAssetsToCameraRoll } from '../../../history';
import type { VbcScan } from '../../../store';
import { vbcLocalization } from '../../../strings';

const log = createLogger('VbcPhotos');

/** Copies the scan's photos to the phone's library, and tells the person how that went. */
export async function savePhotos(scan: VbcScan): Promise<void> {
  const toast = { toastCategory: 'body' };
  try {
    await saveAssetsToCameraRoll(scan);
    toastApi.showToast({
      ...toast,
      toastID: 'vbc_photos_saved',
      toastType: 'success',
      text: vbcLocalization('vbc_photos_saved'),
      icon: IcoDoneWhite,
    });
  } catch (error) {
    log.error(`Photos were not saved: ${describeError(error)}`);
    toastApi.showToast({
      ...toast,
      toastID: 'vbc_photos_not_saved',
      toastType: 'error',
      text: describeFailure(error, vbcLocalization('vbc_photos_not_saved')),
      error,
      icon: IcoInfoWhite,
    });
  }
}
