import { useEffect, useRef, useState, type ReactElement } from 'react';

import type { ActivityWorkoutSession } from '#activity/data';
import { useOptionalPageHandle } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import type { SessionSubtype } from '#platform/health-data';
import { createSerialQueue } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { afterwards, changeType, deleteSession } from './changeSession';
import { reportFailure, reportSuccess } from './reportChange';

const { getString } = liveWorkoutLocalization;

export interface SessionChangesOptions {
  /** Called when the session has been deleted. The page is left next. */
  onActivitySessionUpdated?: () => void;
  /** Leaves the page. By default, it goes back. */
  onBackButtonPressOverride?: () => void;
}

export interface SessionChanges {
  /** Whether a change is on its way to the service. The next one has to wait. */
  isSavingToTELVO: boolean;
  /** Changes the workout's type. Does nothing if it already has that type. */
  onActivityTypeUpdate: (subtype: SessionSubtype) => void;
  /** Asks whether to delete the workout. */
  toggleDeleteActivityModalVisible: () => void;
  /** Draws that question. The page has to render it. */
  renderDeleteActivityBottomSheet: () => ReactElement | null;
}

/** Changes and deletes a workout. */
export function useSessionChanges(
  session: ActivityWorkoutSession | null,
  options: SessionChangesOptions = {},
): SessionChanges {
  const page = useOptionalPageHandle();
  const [runInTurn] = useState(createSerialQueue);
  const [changesUnderWay, setChangesUnderWay] = useState(0);
  const [isAsking, setIsAsking] = useState(false);
  const stopAsking = () => setIsAsking(false);

  const isDeleting = useRef(false);
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  async function attempt(kind: 'Update' | 'Delete', change: () => Promise<void>) {
    try {
      await change();
    } catch (error) {
      reportFailure(kind, error);
    } finally {
      setChangesUnderWay((count) => count - 1);
    }
  }

  function run(kind: 'Update' | 'Delete', change: () => Promise<void>) {
    setChangesUnderWay((count) => count + 1);
    void runInTurn(() => attempt(kind, change));
  }

  async function saveType(shown: ActivityWorkoutSession, subtype: SessionSubtype) {
    if (await changeType(shown, subtype)) reportSuccess('Update');
  }

  async function deleteAndLeave(shown: ActivityWorkoutSession) {
    const isDeleted = await deleteSession(shown).finally(() => {
      isDeleting.current = false;
    });
    if (!isDeleted) return;
    await afterwards('its owner', () => options.onActivitySessionUpdated?.());
    // The person may have left the page already.
    if (isShown.current) (options.onBackButtonPressOverride ?? page?.goBack)?.();
    reportSuccess('Delete');
  }

  function confirmDeletion() {
    // A second press may come before the question has closed.
    if (!session || isDeleting.current) return;
    isDeleting.current = true;
    run('Delete', () => deleteAndLeave(session));
  }

  return {
    isSavingToTELVO: changesUnderWay > 0,
    onActivityTypeUpdate(subtype) {
      if (session) run('Update', () => saveType(session, subtype));
    },
    toggleDeleteActivityModalVisible: () => setIsAsking(true),
    renderDeleteActivityBottomSheet: () => (
      <RivuzeBottomSheetContent
        visible={isAsking}
        headline={getString('activity_details_delete_activity_modal_heading')}
        ctaButtonText={getString('activity_details_delete_activity_confirm_button')}
        ctaButtonOnPress={() => {
          stopAsking();
          confirmDeletion();
        }}
        linkButtonText={getString('activity_details_delete_activity_cancel_button')}
        linkButtonOnPress={stopAsking}
        onCloseTouch={stopAsking}
      >
        {getString('activity_details_delete_activity_modal_message')}
      </RivuzeBottomSheetContent>
    ),
  };
}
