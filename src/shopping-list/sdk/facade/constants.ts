export const LIST_SDK_CREATION_EVENT = 'INSTANTIATE_NEW_LIST_SDK';
export const LIST_SDK_GET_ITEMS_EVENT = 'GET_ALL_LIST_ITEMS';
export const LIST_SDK_GET_LISTS_EVENT = 'GET_ALL_LISTS';
export const LIST_SDK_ADD_ITEM_EVENT = 'ADD_ITEM';
export const LIST_SDK_EDIT_ITEM_EVENT = 'EDIT_ITEM';
export const LIST_SDK_DELETE_ITEM_EVENT = 'DELETE_ITEM';
export const LIST_SDK_CHECK_OFF_ITEM_EVENT = 'CHECK_OFF_ITEM';

/** The category under which checked-off items are shown. */
export const COMPLETED = 'Completed';
export const OTHER = 'Other';
