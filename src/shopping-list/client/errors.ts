import { createCustomError } from '#platform/utilities';

/** It failed, and the phone is offline. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
/** It failed, though the phone is online. The message names the operation: "addItem". */
export const ShoppingListClientError = createCustomError('ShoppingListClientError');
/** The account has no default list. */
export const MissingDefaultListError = createCustomError('MissingDefaultListError');
