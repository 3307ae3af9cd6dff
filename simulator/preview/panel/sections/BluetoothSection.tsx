import { simulatedPhone, type PermissionGroup } from '#simulator/phone';

import { Choice, Section, Slider, Switch } from '../controls';

const RESULTS = ['granted', 'denied', 'never_ask_again'] as const;

function Permission({ label, group }: { label: string; group: PermissionGroup }) {
  const { set, statusOf } = simulatedPhone.permissions;

  return (
    <Choice
      label={label}
      options={[...RESULTS]}
      value={statusOf(group)}
      onChange={(option) => set(group, RESULTS.find((result) => result === option) ?? 'denied')}
    />
  );
}

export function BluetoothSection() {
  const { bluetooth, permissions } = simulatedPhone;

  return (
    <Section
      title="Bluetooth and permissions"
      status={bluetooth.isScanning() ? 'Scanning' : undefined}
    >
      <Switch
        label="Bluetooth"
        isOn={bluetooth.isOn()}
        onChange={(isOn) => (isOn ? bluetooth.turnOn() : bluetooth.turnOff())}
      />
      <Slider
        label="Other bands"
        most={bluetooth.mostOtherBands}
        value={bluetooth.countOtherBands()}
        onChange={bluetooth.setOtherBands}
      />
      <Permission label="Nearby devices" group="bluetooth" />
      <Permission label="Location access" group="location" />
      <Permission label="Calls and contacts" group="phoneCalls" />
      <Permission label="Camera" group="camera" />
      <Permission label="Microphone" group="microphone" />
      <Permission label="Calendar" group="calendar" />
      <Permission label="Photos" group="camera_roll" />
      <Switch
        label="Notification access"
        isOn={permissions.hasNotificationAccess()}
        onChange={permissions.setNotificationAccess}
      />
    </Section>
  );
}
