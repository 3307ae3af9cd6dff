/*
 * Loads the service's opaque context through `useAsyncLoader` and turns the loader's state into
 * one selectable text.
 */
import { featureGateHandler } from '#platform/feature-gates';
import { useAsyncLoader } from '#platform/loading';
import { describeError } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

/**
 * Defined outside the component, so each render passes the same function to the loader.
 */
const askForContext = () => featureGateHandler.getServiceOpaqueContext();

export default function OpaqueContextDebugPage() {
  const { value: context, status, error } = useAsyncLoader(askForContext);

  function describe() {
    // Loading is checked first and the error next, so the sentence about a missing context appears
    // only after an answer.
    if (status === 'loading') return 'Asking the gating service…';
    if (error) return `The context can't be read: ${describeError(error)}`;
    return context ?? 'The gating service keeps no context for this account.';
  }

  return (
    <RivuzeDeveloperPage title="Opaque context">
      <RivuzeText selectable>{describe()}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
