import { StyleSheet } from 'react-native';

import { useStoreSelector } from '#core/store';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

/** For whoever is about to remove their band: only one that is connected can sync first. */
export function UnsyncedBandNotice() {
  const isAway = useStoreSelector(
    ({ common }) => common?.accessory.accessory && common.accessory.accessoryStatus !== 'Connected',
  );
  return isAway && <RivuzeText style={styles.notice}>{getString('unsynced_band')}</RivuzeText>;
}

const styles = StyleSheet.create({ notice: { marginBottom: rivuzeSpacing.base } });
