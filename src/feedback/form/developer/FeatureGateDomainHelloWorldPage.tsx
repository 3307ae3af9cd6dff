/*
 * Shows a fixed greeting within `RivuzeDeveloperPage`, with no state or loading.
 */
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

export default function FeatureGateDomainHelloWorldPage() {
  return (
    <RivuzeDeveloperPage title="Feature gates">
      <RivuzeText>Hello from FeatureGateDomainHelloWorldPage!</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
