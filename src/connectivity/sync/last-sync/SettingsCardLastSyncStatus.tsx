/*
 * Draws the row with the time since the last sync from plain views, with its own layout and
 * styles. The age comes from a hook, and SyncSpinner chooses between the turning and the still
 * arrows.
 */
import { StyleSheet, View } from 'react-native';

import { icoStatusSyncStill as SyncArrows } from '#ui/icons';
import { capitalizeOnlyFirstLetter } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { SyncSpinner } from '../SyncSpinner';
import { useLastSyncAge } from './useLastSyncTimeString';

/**
 * Shared by the spinner and the still arrows, so the texts don't move when a sync starts or ends.
 */
const ICON_SIZE = 16;

/** A row of the band's settings card. Its arrows turn while a sync runs. */
export function SettingsCardLastSyncStatus() {
  const age = useLastSyncAge();
  // Null means never synced, and undefined an unknown time.
  const text = age === null ? getString('never_synced') : (age ?? getString('unknown_time'));

  // The texts are grouped as `accessible`, so a screen reader reads title and age together.
  return (
    <View style={styles.row}>
      <SyncSpinner
        size={ICON_SIZE}
        notSyncingView={<SyncArrows width={ICON_SIZE} height={ICON_SIZE} />}
      />
      <View accessible style={styles.texts}>
        <RivuzeText style={styles.title}>{getString('last_sync')}</RivuzeText>
        <RivuzeText style={styles.age}>{capitalizeOnlyFirstLetter(text)}</RivuzeText>
      </View>
    </View>
  );
}

/**
 * React Native doesn't shrink views by default; flexShrink lets long texts wrap beside the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: rivuzeSpacing.small },
  texts: { flexShrink: 1 },
  title: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.brand700 },
  age: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.brandText },
});
