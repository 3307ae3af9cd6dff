/*
 * Puts the conditions for listening in front of the live view: the tab has been focused, the
 * person is enrolled, and the microphone may be used.
 */
import { useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { withLiveTabNavigation } from '#ui/pages';

import { phoneMicrophonePermission } from '../data/profile';
import { EnsureEnrolledView, MicrophoneAccess } from '../enrollment/shared';
import { ActivitySpinner } from '../parts';
import { vbmL10n } from '../strings';
import { LiveSentimentView } from './LiveSentimentView';
import { useMicrophone } from './useMicrophone';

function LiveModeWithMicrophone() {
  const isGranted = useMicrophone();
  if (isGranted) return <LiveSentimentView accountForLivePageToggle />;
  // Undefined means that the answer isn't known yet. Treating it like false would show the way to
  // the settings too early.
  if (isGranted === undefined) return <ActivitySpinner />;
  return (
    <MicrophoneAccess goToSettings={() => void phoneMicrophonePermission.goToSettingsPage()} />
  );
}

/**
 * This delays the page's content, because the live tab's bar mounts all of its pages at once for
 * their titles.
 */
function LiveModeTab() {
  const isFocused = useIsPageFocused();
  const [wasShown, setWasShown] = useState(isFocused);
  // This only ever turns true, so the content stays mounted when the tab loses focus.
  if (isFocused && !wasShown) setWasShown(true);

  if (!wasShown) return null;
  return (
    <EnsureEnrolledView>
      <LiveModeWithMicrophone />
    </EnsureEnrolledView>
  );
}

export default withLiveTabNavigation(LiveModeTab, vbmL10n.getString('vbm_domain_name'));
