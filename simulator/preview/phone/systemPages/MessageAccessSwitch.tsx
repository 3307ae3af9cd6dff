import { simulatedPhone } from '#simulator/phone';

import { Switch } from '../../panel/controls';

import './notices.css';

/** The paired band's row on the Bluetooth page of the phone's settings. */
export function MessageAccessSwitch() {
  const band = [simulatedPhone.bandWithScreen, simulatedPhone.band].find((one) => one.isPaired());
  if (!band) return null;

  return (
    <div className="section notification-switch">
      <Switch
        label={`Message access for ${band.accessory.name}`}
        isOn={band.state().states.MessageAccessProfileConnected}
        onChange={(isOn) => band.setStates({ MessageAccessProfileConnected: isOn })}
      />
    </div>
  );
}
