import { StyleSheet } from 'react-native';

import { RivuzeBottomSheet, type RivuzeBottomSheetProps } from './RivuzeBottomSheet';

/** For more than fits: the content has the card from edge to edge, and scrolls under the cross. */
export function RivuzeOverflowBottomSheet(props: RivuzeBottomSheetProps) {
  return (
    <RivuzeBottomSheet
      {...props}
      contentContainerStyleOverride={[styles.edgeToEdge, props.contentContainerStyleOverride]}
    />
  );
}

const styles = StyleSheet.create({ edgeToEdge: { padding: 0 } });
