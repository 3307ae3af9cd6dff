import { StyleSheet } from 'react-native';

import { RivuzeBottomSheet, type RivuzeBottomSheetProps } from './RivuzeBottomSheet';

/** A sheet for long content, which has the card's full width and scrolls under the close button. */
export function RivuzeOverflowBottomSheet(props: RivuzeBottomSheetProps) {
  return (
    <RivuzeBottomSheet
      {...props}
      contentContainerStyleOverride={[styles.edgeToEdge, props.contentContainerStyleOverride]}
    />
  );
}

const styles = StyleSheet.create({ edgeToEdge: { padding: 0 } });
