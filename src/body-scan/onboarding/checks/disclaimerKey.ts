export const DISCLAIMER_KEY = 'twirlDisclaimerAccepted';
