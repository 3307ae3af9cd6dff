/*
 * Shows a fixed greeting within `DebugPage`, with no state or loading.
 */
import { RivuzeText } from '#ui/text';

import { DebugPage } from './DebugPage';

export default function FeatureGateDomainHelloWorldPage() {
  return (
    <DebugPage title="Feature gates">
      <RivuzeText>Hello from FeatureGateDomainHelloWorldPage!</RivuzeText>
    </DebugPage>
  );
}
