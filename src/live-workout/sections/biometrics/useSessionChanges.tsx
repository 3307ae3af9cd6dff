import type { ReactElement } from 'react';

import type { ActivityWorkoutSession } from '#activity/data';
import type { StoredSession } from '#biometrics/requests';
import type { SessionSubtype } from '#platform/health-data';

export interface SessionChangesOptions {
  onActivityUpdated?: (session: StoredSession) => void;
  /** The session has been deleted. The page is left next. */
  onActivitySessionUpdated?: () => void;
  /** Goes back, unless given. */
  onBackButtonPressOverride?: () => void;
}

export interface SessionChanges {
  /** A change is on its way to the service. The next one waits for it. */
  isSavingToTELVO: boolean;
  /** The type that it has already changes nothing. */
  onActivityTypeUpdate: (subtype: SessionSubtype) => void;
  /** Asks whether to delete the workout. */
  toggleDeleteActivityModalVisible: () => void;
  /** That question. Whoever calls the above draws it. */
  renderDeleteActivityBottomSheet: () => ReactElement | null;
}

/** Changes and deletes a workout. Not built yet: nothing happens. */
export function useSessionChanges(
  _session: ActivityWorkoutSession | null,
  _options: SessionChangesOptions = {},
): SessionChanges {
  return {
    isSavingToTELVO: false,
    onActivityTypeUpdate() {},
    toggleDeleteActivityModalVisible() {},
    renderDeleteActivityBottomSheet: () => null,
  };
}
