// These functions don't use the phone, so the simulated band encodes with them too.
export * from './bandSettings.generated';
