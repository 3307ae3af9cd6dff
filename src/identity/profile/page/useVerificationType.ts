import { isPinFeatureEnabled } from '#identity/privacy-common';
import { useAsyncLoader, useReturn } from '#platform/loading';
import { PcaPersonAuthentication } from '#platform/persons';

const readVerificationType = async () =>
  (await isPinFeatureEnabled()) ? PcaPersonAuthentication.getPcaVerificationType() : undefined;

/**
 * The person's type of verification. It only decides the text of a row, so failures aren't shown:
 * until an answer comes, the type counts as loading.
 */
export function useVerificationType() {
  const { status, value, reloadWithoutSpinner: reload } = useAsyncLoader(readVerificationType);
  // This reloads on each return, as the page above or another phone may have set up a PIN.
  useReturn(reload);

  return { verificationType: value, isLoading: status !== 'success', reload };
}
