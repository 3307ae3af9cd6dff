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
  /** Called for the phone's back button, `Escape`, or the screen reader's gesture for leaving. */
  onRequestClose: () => void;
  children: (motion: SheetMotion) => ReactNode;
}

/** Without these values, iOS turns a landscape page upright. */
const ORIENTATIONS: ModalProps['supportedOrientations'] = ['portrait', 'landscape'];

/**
 * A window above everything. It waits for its turn, and stays until its content has slid out. When
 * a link leads from its page to another one, the window disappears, and comes back with its page in
 * the same state. Meanwhile its content keeps its state, but not its effects, so work after a save
 * can't depend on them.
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
      {/*
       * React hides this view instead of the window, because with a changed prop, Android would
       * show the window again.
       */}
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
  // Windows over this one reappear after it, because Android stacks them in the order in which they
  // open.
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
          {/*
           * Announcements during the closing belong to the page. Otherwise, the focus would
           * disappear with the window.
           */}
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
