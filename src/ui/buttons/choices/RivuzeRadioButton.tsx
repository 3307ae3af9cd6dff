import { StyleSheet, View } from 'react-native';

import { selectV2ColorFromKeyForMireoLite } from '#ui/tokens';

/** The mark of a radio button. The row around it takes the press, and has the role "radio". */
export function RivuzeRadioButton({ selected = false }: { selected?: boolean }) {
  return (
    <View testID="rivuze-radio-button" style={[styles.ring, selected && styles.selectedRing]}>
      {selected && <View style={styles.dot} />}
    </View>
  );
}

const RING = 20;
const DOT = 10;

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: RING,
    height: RING,
    borderWidth: 2,
    borderRadius: RING / 2,
    borderColor: selectV2ColorFromKeyForMireoLite('core800', 'brand600'),
  },
  selectedRing: { borderColor: selectV2ColorFromKeyForMireoLite('coreDark', 'brand600') },
  dot: {
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: selectV2ColorFromKeyForMireoLite('coreDark', 'brand500'),
  },
});
