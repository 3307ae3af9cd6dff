import { SettingsCardLastSyncStatus } from '#connectivity/sync';
import { RivuzeCard } from '#ui/layout';

import { Example, Section } from '../parts';

export default function SyncGallery() {
  return (
    <Section title="The band's settings card">
      <Example label="SettingsCardLastSyncStatus">
        <RivuzeCard>
          <SettingsCardLastSyncStatus />
        </RivuzeCard>
      </Example>
    </Section>
  );
}
