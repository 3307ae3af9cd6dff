export { connectivityEventListener } from './events/connectivityEventListener';
export { initializeBluetoothConnectivityListener } from './initializeBluetoothConnectivityListener';
export { getAllFitnessData } from './metrics';

// Functions for the manifest.
export { restoreBandState } from './restoreBandState';
