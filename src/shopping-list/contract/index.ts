export type { Geolocation, ItemFields, ListService, ShareRequest, Store } from './ListService';
export {
  inList,
  ItemAnswer,
  ListMetadata,
  ShoppingList,
  ShoppingLists,
  type AllLists,
  type ListItem,
  type MetadataEntry,
} from './records';
