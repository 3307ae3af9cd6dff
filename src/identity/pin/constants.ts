/** The name of the domain's cards in the home feed. */
export const DOMAIN_NAME = 'identityDomain';

export const WORKFLOW_NAME = 'PinSetupWorkflow';

/** The size of a spinner that is alone on its page. */
export const SPINNER_SIZE = 160;
