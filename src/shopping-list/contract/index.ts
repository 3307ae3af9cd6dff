// What the application and the list service have agreed on. It imports nothing of the application,
// so that the simulated service can share it.

export type {
  Geolocation,
  ItemFields,
  ItemVersion,
  ListService,
  ShareRequest,
  Store,
  StoreAnswer,
} from './ListService';
export { ListInfo, ListItem, ShoppingList, type AllLists, type MetadataEntry } from './records';
