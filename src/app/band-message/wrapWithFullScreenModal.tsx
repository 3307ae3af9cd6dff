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
  /** Closes the message. Undefined while the message blocks the application. */
  dismiss?: () => void;
}

export const FullScreenModal = loadWhenShown(() => import('./FullScreenModal'));

function hide(): void {
  dispatch(toggleFullPageModalAction(false));
}

function ModalFromStore({ Modal }: { Modal: ComponentType<FullScreenModalProps> }) {
  const asked = useStoreSelector((state) => state.common?.fullPageModal);
  // The message doesn't show during a second onboarding, as it would cover the pages that repair
  // the band.
  const isInMainExperience = useLifecycle() === 'mainExperience';
  const visible = isInMainExperience && asked?.show === true;

  // The message keeps its content while it slides out.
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

/** Shows the modal over the page as long as the store says so. */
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
