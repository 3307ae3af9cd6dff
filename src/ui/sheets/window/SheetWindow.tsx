import { Activity, type ReactNode, useState } from 'react';
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { PageFocusContext } from '#platform/analytics';
import { createLine, LineContext, useCovering, useTurn } from '#ui/base';
import { TouchArea, useTouchPause } from '#ui/layout';
import { ToastOutlet } from '#ui/toasts';

import { type SheetMotion, useSheetMotion } from './useSheetMotion';

interface SheetWindowProps {
  visible: boolean;
  accessibilityLabel?: string;
  /** The phone's back button, `Escape`, or the screen reader's gesture for leaving. */
  onRequestClose: () => void;
  children: (motion: SheetMotion) => ReactNode;
}

/** Without them iOS turns a page that lies in landscape upright. */
const ORIENTATIONS: ModalProps['supportedOrientations'] = ['portrait', 'landscape'];

/**
 * A window above everything. It waits for its turn, and stays until its content has slid out. When
 * a link leads from its page to another one, it goes, and comes back with its page as it was. Its
 * content keeps its state for that long, but not its effects: what follows a save can't hang on them.
 */
export function SheetWindow(props: SheetWindowProps) {
  const [stage, setStage] = useState<'closed' | 'shown' | 'covered'>('closed');
  const isShown = stage === 'shown';
  const isPageInFront = useIsPageFocused();
  const visible = props.visible && isPageInFront;
  const hasTurn = useTurn(visible || isShown);
  if (visible && hasTurn && !isShown) setStage('shown');
  if (!props.visible && stage === 'covered') setStage('closed');

  if (stage === 'closed') return null;
  return (
    <Activity mode={isShown ? 'visible' : 'hidden'}>
      {/* React hides this view, not the window: with a new prop, Android would put that up again. */}
      <View style={styles.anchor}>
        <OpenWindow
          {...props}
          visible={visible}
          onGone={() => setStage(props.visible ? 'covered' : 'closed')}
        />
      </View>
    </Activity>
  );
}

function OpenWindow(props: SheetWindowProps & { onGone: () => void }) {
  const [innerLine] = useState(createLine);
  useCovering();
  const isPageInFront = useIsPageFocused();
  // What lies over this window comes back after it: Android stacks them as they come.
  const [isUp, setIsUp] = useState(true);
  const motion = useSheetMotion(props.visible, (isOpen) => {
    setIsUp(isOpen);
    if (!isOpen) props.onGone();
  });

  function requestClose() {
    if (props.visible) props.onRequestClose();
  }

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      supportedOrientations={ORIENTATIONS}
      aria-label={props.accessibilityLabel}
      onRequestClose={requestClose}
    >
      <View style={styles.fill} onAccessibilityEscape={requestClose}>
        <LineContext value={innerLine}>
          <PageFocusContext value={isPageInFront && isUp}>
            <TouchArea>
              <Content isOpen={props.visible}>{props.children(motion)}</Content>
            </TouchArea>
          </PageFocusContext>
          {/* What comes while the window goes is said on the page, or the focus would go with it. */}
          <PageFocusContext value={props.visible}>
            <ToastOutlet />
          </PageFocusContext>
        </LineContext>
      </View>
    </Modal>
  );
}

function Content({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  useTouchPause(isOpen);
  return children;
}

const styles = StyleSheet.create({
  anchor: { position: 'absolute' },
  fill: { flex: 1, overflow: 'hidden' },
});
