import { isPinFeatureEnabled } from '#identity/privacy-common';
import { useAsyncLoader, useReturn } from '#platform/loading';
import { PcaPersonAuthentication } from '#platform/persons';

const readVerificationType = async () =>
  (await isPinFeatureEnabled()) ? PcaPersonAuthentication.getPcaVerificationType() : undefined;

/** It only chooses a row's description, so nobody is told of a failure. */
export function useVerificationType() {
  const { status, value, reload, reloadWithoutSpinner } = useAsyncLoader(readVerificationType);
  // The page above it, or another phone, may have set up a PIN.
  useReturn(reloadWithoutSpinner);

  return { verificationType: value, isLoading: status === 'loading', reload };
}
