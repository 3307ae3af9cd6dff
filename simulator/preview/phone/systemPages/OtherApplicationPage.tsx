import { simulatedPhone } from '#simulator/phone';

import { displayName } from '../../../../app.json';
import { simulatedApplication } from '../../simulatedApplication';
import { MessageAccessSwitch } from './MessageAccessSwitch';
import { NotificationSwitch } from './NotificationSwitch';
import { SystemSheet } from './SystemSheet';

/** Stands for the store, the settings, or wherever else the application has sent the person. */
export function OtherApplicationPage() {
  const other = simulatedPhone.appState.otherApplication();
  if (!other) return null;

  return (
    <SystemSheet title={other.name}>
      <p className="address">{other.shows}</p>
      {simulatedPhone.notifications.isSettingsPageOpen() && <NotificationSwitch />}
      {other.shows === 'Bluetooth' && <MessageAccessSwitch />}
      <footer>
        <button type="button" onClick={simulatedApplication.open}>
          Back to {displayName}
        </button>
      </footer>
    </SystemSheet>
  );
}
