// What the application and the list service have agreed on. It imports nothing of the application,
// so that the simulated service can share it.

export type {
  Geolocation,
  ItemFields,
  ListService,
  ShareRequest,
  Store,
  StoreAnswer,
} from './ListService';
export {
  ListItem,
  ShoppingList,
  ShoppingLists,
  type AllLists,
  type MetadataEntry,
} from './records';
