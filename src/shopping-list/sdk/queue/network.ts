import { EVENT } from '../services/metricsConstants';
import { QMTRRecorder } from '../services/recorders';
import { deviceGoesOffline, deviceGoesOnline } from '../store/actions';
import { getSdkStore } from '../store/store';

/** Whether the service answered last time. Before the first request, it's assumed. */
export const isOnline = () => getSdkStore().getState().network.isOnline;

export function switchNetworkStateTo(state: 'online' | 'offline'): void {
  if (isOnline() === (state === 'online')) return;

  if (state === 'online') {
    getSdkStore().dispatch(deviceGoesOnline());
    QMTRRecorder.start(EVENT.DEVICE_WENT_ONLINE).record();
  } else {
    getSdkStore().dispatch(deviceGoesOffline());
    QMTRRecorder.start(EVENT.DEVICE_WENT_OFFLINE).record();
    QMTRRecorder.start(EVENT.HTTP_REQUEST_NETWORK_FAILURE).record();
  }
}
