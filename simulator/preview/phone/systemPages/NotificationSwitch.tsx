import { simulatedPhone } from '#simulator/phone';

import { Switch } from '../../panel/controls';

import './notices.css';

/** The one row of the application's notification page in the phone's settings. */
export function NotificationSwitch() {
  const { notifications } = simulatedPhone;

  return (
    <div className="section notification-switch">
      <Switch
        label="Allow notifications"
        isOn={notifications.status() === 'Authorized'}
        onChange={(isOn) => notifications.setStatus(isOn ? 'Authorized' : 'Denied')}
      />
    </div>
  );
}
