import { RivuzeDeveloperPage } from '#ui/pages';

import { FeatureGateChoice } from './FeatureGateChoice';

export default function PFPFeatureGateDebug() {
  return (
    <RivuzeDeveloperPage title="Fitness plan: phase">
      <FeatureGateChoice />
    </RivuzeDeveloperPage>
  );
}
