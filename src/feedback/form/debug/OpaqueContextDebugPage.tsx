/*
 * Asks for the service's opaque context when the page mounts and shows the answer, or the reason
 * for its absence, as selectable text.
 */
import { useEffect, useState } from 'react';

import { featureGateHandler } from '#platform/feature-gates';
import { describeError } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

export default function OpaqueContextDebugPage() {
  const [text, setText] = useState('Asking the gating service…');

  useEffect(() => {
    // Null and undefined give the explaining sentence, while an empty context is shown as it is.
    featureGateHandler.getServiceOpaqueContext().then(
      (context) => setText(context ?? 'The gating service keeps no context for this account.'),
      (error: unknown) => setText(`The context can't be read: ${describeError(error)}`),
    );
  }, []);

  return (
    <RivuzeDeveloperPage title="Opaque context">
      <RivuzeText selectable>{text}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
