import { ScrollView, StyleSheet } from 'react-native';

import { RivuzeFullScreenModal } from '#ui/sheets';

import { FullScreenAttentionRequiredErrorView } from './FullScreenAttentionRequiredErrorView';
import { FullScreenBluetoothConnectionErrorView } from './FullScreenBluetoothConnectionErrorView';
import type { FullScreenModalProps } from './wrapWithFullScreenModal';

export default function FullScreenModal({ visible, reason, dismiss }: FullScreenModalProps) {
  return (
    <RivuzeFullScreenModal visible={visible} onCloseTouch={dismiss} testID="band-message">
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        {reason === 'AttentionRequired' ? (
          <FullScreenAttentionRequiredErrorView />
        ) : (
          <FullScreenBluetoothConnectionErrorView isOffAccount={reason === 'SetupNeeded'} />
        )}
      </ScrollView>
    </RivuzeFullScreenModal>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
