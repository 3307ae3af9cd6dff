/*
 * Draws the row with the time since the last sync, using the shared settings card layout. It's the
 * default export because loadWhenShown imports it that way.
 */
import { SETTINGS_CARD_ICON_SIZE as ICON_SIZE, SettingsCardRow } from '#ui/devices';
import { icoStatusSyncStill as SyncArrows } from '#ui/icons';
import { capitalizeOnlyFirstLetter } from '#ui/strings';

import { getString } from '../strings';
import { SyncSpinner } from '../SyncSpinner';
import { useLastSyncAge } from './useLastSyncTimeString';

/** A row of the band's settings card. Its arrows rotate during a sync. */
export default function LastSyncRow() {
  const age = useLastSyncAge();
  // The check for null comes first, as ?? would treat "never synced" and an unknown time alike.
  const text = age === null ? getString('never_synced') : (age ?? getString('unknown_time'));

  return (
    <SettingsCardRow
      icon={
        <SyncSpinner
          size={ICON_SIZE}
          notSyncingView={<SyncArrows width={ICON_SIZE} height={ICON_SIZE} />}
        />
      }
      title={getString('last_sync')}
    >
      {capitalizeOnlyFirstLetter(text)}
    </SettingsCardRow>
  );
}
