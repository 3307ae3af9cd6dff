import { Modal, StyleSheet, View } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { useTurn } from '#ui/base';
import { DeferredTimeRendering } from '#ui/layout';
import { rivuzeColors } from '#ui/tokens';

import { getString } from '../strings';
import { RivuzeActivityIndicator } from './RivuzeActivityIndicator';

interface RivuzeLoadingSpinnerModalProps {
  visible?: boolean;
  /** The delay in milliseconds. Shorter work shows no spinner. */
  delay?: number;
  /** Whether the page shows through a little, despite the name. Otherwise it's hidden. */
  opaque?: boolean;
}

function ignoreBackButton() {}

/**
 * Covers the whole screen during an action, while its page is in front. Only the caller can close
 * it.
 */
export function RivuzeLoadingSpinnerModal({
  visible,
  delay,
  opaque,
}: RivuzeLoadingSpinnerModalProps) {
  if (!visible) return null;
  if (delay === undefined) return <Cover opaque={opaque} />;

  return (
    <DeferredTimeRendering delayMs={delay}>
      <Cover opaque={opaque} />
    </DeferredTimeRendering>
  );
}

function Cover({ opaque }: Pick<RivuzeLoadingSpinnerModalProps, 'opaque'>) {
  const isPageInFront = useIsPageFocused();
  const hasTurn = useTurn(isPageInFront);
  if (!isPageInFront || !hasTurn) return null;

  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="none"
      aria-label={getString('loading')}
      onRequestClose={ignoreBackButton}
    >
      <View style={[styles.cover, opaque && styles.seeThrough]}>
        <RivuzeActivityIndicator />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  cover: { flex: 1, justifyContent: 'center', backgroundColor: rivuzeColors.coreWhite },
  seeThrough: { opacity: 0.8 },
});
