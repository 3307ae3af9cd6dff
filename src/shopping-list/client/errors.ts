import { createCustomError } from '#platform/utilities';

/** A request has failed, and the phone is offline. */
export const ClientNetworkError = createCustomError('ClientNetworkError');
/** A request has failed, though the phone is online. The message names the operation: "addItem". */
export const ShoppingListClientError = createCustomError('ShoppingListClientError');
/** The account has no default list. */
export const MissingDefaultListError = createCustomError('MissingDefaultListError');
