/** Under this name the home feed knows the domain's cards. */
export const DOMAIN_NAME = 'identityDomain';

export const WORKFLOW_NAME = 'PinSetupWorkflow';

/** Of a spinner that has the page to itself. */
export const SPINNER_SIZE = 160;
