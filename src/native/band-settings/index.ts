// Touches no phone, so the simulated band encodes with it too.
export * from './bandSettings.generated';
