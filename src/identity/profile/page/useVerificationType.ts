import { usePageEvent } from '#core/navigation';
import { isPinFeatureEnabled } from '#identity/privacy-common';
import { useAsyncLoader } from '#platform/loading';
import { PcaPersonAuthentication } from '#platform/persons';

const readVerificationType = async () =>
  (await isPinFeatureEnabled()) ? PcaPersonAuthentication.getPcaVerificationType() : undefined;

/** It only chooses a row's description, so nobody is told of a failure. */
export function useVerificationType() {
  const { status, value, reload, reloadWithoutSpinner } = useAsyncLoader(readVerificationType);
  const isLoading = status === 'loading';
  // The page above it may have set up a PIN.
  usePageEvent('didFocus', () => {
    if (!isLoading) reloadWithoutSpinner();
  });

  return { verificationType: value, isLoading, reload };
}
