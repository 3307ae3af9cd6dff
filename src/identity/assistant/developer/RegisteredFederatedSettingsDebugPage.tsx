/*
 * Lists the placement keys registered with the settings manager, sorted and one per line, as they
 * are when the page renders.
 */
import { SettingsManager } from '#settings/framework';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

export default function RegisteredFederatedSettingsDebugPage() {
  const keys = SettingsManager.getInstance().getRegisteredPlacementKeys();
  keys.sort();

  return (
    <RivuzeDeveloperPage title="Registered slots">
      <RivuzeText testID="registeredSlots">{keys.join('\n')}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
