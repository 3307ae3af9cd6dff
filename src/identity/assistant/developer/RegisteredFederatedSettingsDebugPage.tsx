import { SettingsManager } from '#settings/framework';
import { RivuzeText } from '#ui/text';

import { DebugPage } from './DebugPage';

export default function RegisteredFederatedSettingsDebugPage() {
  const keys = SettingsManager.getInstance().getRegisteredPlacementKeys();
  keys.sort();

  return (
    <DebugPage title="Registered slots">
      <RivuzeText testID="registeredSlots">{keys.join('\n')}</RivuzeText>
    </DebugPage>
  );
}
