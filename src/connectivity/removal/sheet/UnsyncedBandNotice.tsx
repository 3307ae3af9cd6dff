import { StyleSheet } from 'react-native';

import { useStoreSelector } from '#core/store';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

/**
 * Warns people who are about to remove their band that it can't sync first if it isn't connected.
 */
export function UnsyncedBandNotice() {
  const isAway = useStoreSelector(
    ({ common }) => common?.accessory.accessory && common.accessory.accessoryStatus !== 'Connected',
  );
  return isAway && <RivuzeText style={styles.notice}>{getString('unsynced_band')}</RivuzeText>;
}

const styles = StyleSheet.create({ notice: { marginBottom: rivuzeSpacing.base } });
