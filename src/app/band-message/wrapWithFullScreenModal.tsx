import { useState, type ComponentType } from 'react';

import { useLifecycle } from '#core/lifecycle';
import { loadWhenShown, WhileLoading } from '#core/manifest';
import {
  dispatch,
  toggleFullPageModalAction,
  useStoreSelector,
  type FullPageModalReason,
} from '#core/store';

export interface FullScreenModalProps {
  visible: boolean;
  reason: FullPageModalReason;
  /** There is none while the message blocks the application. */
  dismiss?: () => void;
}

export const FullScreenModal = loadWhenShown(() => import('./FullScreenModal'));

function hide(): void {
  dispatch(toggleFullPageModalAction(false));
}

function ModalFromStore({ Modal }: { Modal: ComponentType<FullScreenModalProps> }) {
  const asked = useStoreSelector((state) => state.common?.fullPageModal);
  // Not during a second onboarding: it would cover the very pages that repair the band.
  const isInMainExperience = useLifecycle() === 'mainExperience';
  const visible = isInMainExperience && asked?.show === true;

  // It slides out with what it showed.
  const [shown, setShown] = useState<typeof asked>();
  if (visible && shown !== asked) setShown(asked);
  if (!shown) return null;

  return (
    <WhileLoading fallback={null}>
      <Modal
        visible={visible}
        reason={shown.reason ?? 'SessionUnhealthy'}
        dismiss={shown.allowAppUsage === 'Allowed' ? hide : undefined}
      />
    </WhileLoading>
  );
}

/** Lays the modal over the page for as long as the store asks for it. */
export function wrapWithFullScreenModal(Modal: ComponentType<FullScreenModalProps>) {
  return (Page: ComponentType): ComponentType =>
    function PageWithModal() {
      return (
        <>
          <Page />
          <ModalFromStore Modal={Modal} />
        </>
      );
    };
}
