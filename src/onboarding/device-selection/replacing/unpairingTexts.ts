import type { DeviceName } from '#connectivity/devices';

const KEY_ENDINGS = {
  rossel: 'orvel_band',
  qzv: 'orvel_vistel',
  orvel_device_3: 'orveldevice3',
  unknown: 'orvel_band',
} as const;

export function getUnpairDescription(name: DeviceName) {
  if (name === 'unknown') return 'settings_deregister_modal_message_no_device';
  return `settings_add_or_change_device_modal_message_${KEY_ENDINGS[name]}` as const;
}

export function getUnpairStepsKeys(name: DeviceName) {
  return [
    `settings_add_or_change_device_modal_finish_unpairing_step_1_${KEY_ENDINGS[name]}`,
    `settings_add_or_change_device_modal_finish_unpairing_step_2_${KEY_ENDINGS[name]}`,
  ] as const;
}
