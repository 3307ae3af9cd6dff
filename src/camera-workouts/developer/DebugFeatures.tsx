/*
 * Wraps the list of debug features in a titled developer page and keeps no state itself.
 */
import { RivuzeDeveloperPage } from '#ui/pages';

import { FeatureList } from './features/FeatureList';

export default () => (
  <RivuzeDeveloperPage title="Debug features">
    <FeatureList />
  </RivuzeDeveloperPage>
);
