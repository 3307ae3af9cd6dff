export { connectivityEventListener } from './events/connectivityEventListener';
export { initializeBluetoothConnectivityListener } from './initializeBluetoothConnectivityListener';
export { getAllFitnessData } from './metrics';

// For the manifest.
export { restoreBandState } from './restoreBandState';
