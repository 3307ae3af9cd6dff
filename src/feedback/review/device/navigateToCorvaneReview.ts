import * as v from 'valibot';

import {
  buildSettings,
  describeError,
  fetchWithTimeoutAndRetry,
  parseJson,
} from '#platform/utilities';
import type { WebViewPageParams } from '#ui/pages';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { getString } from '../strings';
import { corvaneReviewMetrics, log } from '../telemetry';

export type NavigateToWebview = (page: WebViewPageParams) => void;

const ReviewAddress = v.object({ url: v.pipe(v.string(), v.startsWith('https://')) });

const count = (metric: string, value?: number) =>
  corvaneReviewMetrics.recordCounter('CorvaneReviewGeneral', metric, value);

async function findReviewAddress(deviceFamily: string): Promise<string | undefined> {
  try {
    const path = `/devices/${encodeURIComponent(deviceFamily)}/review-address`;
    const url = `${buildSettings.get('deviceReviewEndpoint')}${path}`;
    const response = await fetchWithTimeoutAndRetry({ url, maxAttempts: 1 });
    const address = parseJson(await response.text(), ReviewAddress);
    if (address) return address.url;

    count('NoURL');
    log.error(`The store has no review page for ${deviceFamily}.`);
  } catch (error) {
    count('NetworkError');
    log.error(`The review page can't be looked up: ${describeError(error)}`);
  }
  return undefined;
}

/**
 * Opens the device's review page in the online store, and returns whether that has worked. If not,
 * a toast explains it.
 */
export async function navigateToCorvaneReview(
  deviceFamily: string,
  navigateToWebview: NavigateToWebview,
): Promise<boolean> {
  const uri = await findReviewAddress(deviceFamily);
  count('SuccessRate', uri ? 1 : 0);
  if (!uri) {
    toastApi.showToast({
      toastCategory: 'settings',
      toastID: 'corvane_review_unavailable',
      toastType: 'error',
      text: getString('review_unavailable'),
    });
    return false;
  }

  const title = commonStrings.getString('corvane_review_settings_section_title');
  navigateToWebview({ title, uri, metricName: 'CorvaneReview' });
  return true;
}
