/*
 * Turns the connectivity events of one band into events for the update's state machine. Update
 * statuses and lost connections are looked up in tables by the present state, while a connection
 * or a battery report starts the asynchronous steps of a hop.
 */
import {
  addConnectivityEventListener,
  type Accessory,
  type DeviceInformation,
} from '#connectivity/accessory';
import type { FirmwareUpdateState } from '#native';

import { catchUp } from './catchUp';
import { completeHop, resumeIfCharged } from './hopSteps';
import { DISCONNECTIONS, ON_DISCONNECTION, ON_UPDATE_STATUS } from './machine/otaInputs';
import { leadsOn } from './machine/otaTransitions';
import type { OtaRun } from './OtaRun';
import { log, recordBatteryDuringTransfer } from './telemetry';

function onFirmWareUpdateStatus({ machine }: OtaRun, status: FirmwareUpdateState): void {
  log.debug(`Received firmware update status: ${status}`);
  const event = ON_UPDATE_STATUS[status][machine.state()];
  if (event) machine.send(event);
}

function onConnectionEvent(run: OtaRun, band: Accessory, value: string): void {
  log.info(`Received SessionEvent: ${value}`);
  const state = run.machine.state();

  // A connection ends the hop if the machine was waiting for the restart. In other states, the
  // band is asked what was missed.
  if (value === 'Connected') {
    void (leadsOn('onOtaDone', state) ? completeHop(run, band, 'onOtaDone') : catchUp(run, band));
    return;
  }

  const event = DISCONNECTIONS.has(value) && ON_DISCONNECTION[state];
  if (!event) return;
  // A lost connection during a transfer is an error, but after the transfer it's the expected
  // restart. The flag is set before the send, because the machine calls its listeners during it,
  // and it lets a later connection retry automatically.
  if (state === 'otaTransmitting') {
    log.error(`Unexpected disconnection event: ${value} during transmission.`);
    run.isBandAway = true;
  }
  run.machine.send(event);
}

function onDeviceInformation(run: OtaRun, band: Accessory, device: DeviceInformation): void {
  if (run.machine.state() === 'otaTransmitting') recordBatteryDuringTransfer(device);
  void resumeIfCharged(run, band, device);
}

/** Passes this band's events to the machine, until the returned function is called. */
export function followBand(run: OtaRun, band: Accessory): () => void {
  return addConnectivityEventListener(({ accessory, payloadType, payloadValue }) => {
    if (accessory?.identifier !== band.identifier) return;

    if (payloadType === 'SessionEvent') onConnectionEvent(run, band, payloadValue);
    if (payloadType === 'FirmwareUpdateStatusEvent')
      onFirmWareUpdateStatus(run, payloadValue.state);
    if (payloadType === 'DeviceInformationEvent') onDeviceInformation(run, band, payloadValue);
  });
}
