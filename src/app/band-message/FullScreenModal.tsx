import { RivuzeFullScreenModal } from '#ui/sheets';

import { FullScreenAttentionRequiredErrorView } from './FullScreenAttentionRequiredErrorView';
import { FullScreenBluetoothConnectionErrorView } from './FullScreenBluetoothConnectionErrorView';
import type { FullScreenModalProps } from './wrapWithFullScreenModal';

export default function FullScreenModal({ visible, reason, dismiss }: FullScreenModalProps) {
  return (
    <RivuzeFullScreenModal visible={visible} onCloseTouch={dismiss} testID="band-message">
      {reason === 'AttentionRequired' ? (
        <FullScreenAttentionRequiredErrorView />
      ) : (
        <FullScreenBluetoothConnectionErrorView />
      )}
    </RivuzeFullScreenModal>
  );
}
