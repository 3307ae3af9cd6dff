import type {
  AllLists,
  ListItem,
  ListService,
  MetadataEntry,
  ShareRequest,
  ShoppingList,
  Store,
} from '#shopping-list/contract';

import { sdkModuleInjectionManager } from '../configuration/sdkModuleInjectionManager';
import { changeItems, changeListMetadata, readLists } from '../queue/changeQueue';
import { setQueueHooks } from '../queue/hooks';
import { deleteKeptLists } from '../queue/keptLists';
import type { PressedChange, QueueHooks } from '../queue/PressedChange';
import { keepSendingChanges } from '../queue/sending';
import { FetchCsrfTokensClient } from '../services/FetchCsrfTokensClient';
import { getListService } from '../services/getListService';
import { QMTRRecorder } from '../services/recorders';
import { findStores, setStoreSubscription, type StoreSearch } from '../services/stores';
import { TessarRestService } from '../services/TessarRestService';
import { setCurrentList } from '../store/actions';
import { configureStore, getSdkStore } from '../store/store';

type Arguments<Operation extends keyof ListService> = Parameters<ListService[Operation]>;

/**
 * The one way to the shopping lists. There is one of it, in the shopping list's client.
 *
 * A change that ends in "Async" is kept on the phone first, as the notes on a list are. The others go
 * straight to the service, and are lost with the network: no page may use them.
 */
export class ListSdk {
  constructor(configure: () => void, recorder: { record: () => void }, hooks: QueueHooks) {
    configure();
    configureStore({ isLogging: sdkModuleInjectionManager.getSDKConfig().debug });
    setQueueHooks(hooks);
    recorder.record();
  }

  /** All lists of the person, with their own changes on top; offline the phone's copy. */
  getAllLists(recorder?: { record: () => void }): Promise<AllLists> {
    return readLists(recorder);
  }

  async getListItemsByListIdAsync(
    listId: string,
    eventName: string,
  ): Promise<ShoppingList | undefined> {
    return (await readLists(QMTRRecorder.start(eventName))).get(listId);
  }

  async addItemToListAsync(value: string, listId: string, eventName: string) {
    return (await changeItems([{ kind: 'add', listId, value }], eventName))[0];
  }

  async editListItemAsync(item: ListItem, { value }: ListItem, eventName: string) {
    return (await changeItems([{ kind: 'edit', item, value }], eventName))[0];
  }

  async checkoffListItemAsync(item: ListItem, { completed }: ListItem, eventName: string) {
    return (await changeItems([{ kind: 'checkoff', item, completed }], eventName))[0];
  }

  /**
   * Changes what the operation says. The last one means "I didn't say that", and changes nothing
   * else.
   */
  async updateListItemAsync(
    item: ListItem,
    { value, completed }: ListItem,
    eventName: string,
    operation: 'EDIT' | 'CHECKOFF' | 'DELETE' | 'SPEAKER_ATTRIBUTION_FEEDBACK',
  ) {
    const changes = {
      EDIT: { kind: 'edit', item, value },
      CHECKOFF: { kind: 'checkoff', item, completed },
      DELETE: { kind: 'delete', item },
      SPEAKER_ATTRIBUTION_FEEDBACK: { kind: 'feedback', item },
    } as const;
    return (await changeItems([changes[operation]], eventName))[0];
  }

  async deleteListItemAsync(item: ListItem, eventName: string) {
    return (await changeItems([{ kind: 'delete', item }], eventName))[0];
  }

  /** What one press changes, kept together: a recipe's ingredients, or all items deleted. */
  changeItemsAsync(changes: readonly PressedChange[], eventName: string): Promise<ListItem[]> {
    return changeItems(changes, eventName);
  }

  async addItemToList(
    value: string,
    listId: string,
    _eventName: string,
    entryId: string,
    personId?: string,
  ) {
    return (await getListService()).addListItem(value, listId, entryId, personId);
  }

  async deleteListItem(...change: Arguments<'deleteListItem'>) {
    return (await getListService()).deleteListItem(...change);
  }

  async updateListItem(...change: Arguments<'updateListItem'>) {
    return (await getListService()).updateListItem(...change);
  }

  /** Shows the notes at once, and keeps them until the service has them. */
  updateListMetadata(listId: string, listMetadata: MetadataEntry[]) {
    return changeListMetadata(listId, listMetadata);
  }

  /** Which of several lists the person has before them. */
  setCurrentList(listId: string): void {
    getSdkStore().dispatch(setCurrentList(listId));
  }

  async publishAmplitude(...event: Arguments<'publishAmplitude'>) {
    return (await getListService()).publishAmplitude(...event);
  }

  async upsertShareableLink(
    listId: string,
    action: ShareRequest['action'],
    shareableMetadata?: ShareRequest['shareableMetadata'],
  ) {
    return (await getListService()).upsertShareableLink({ listId, action, shareableMetadata });
  }

  async getShareableById(...share: Arguments<'getShareableById'>) {
    return (await getListService()).getShareableById(...share);
  }

  /** Fetches the tokens against request forgery into the SDK's store. */
  async fetchCsrfTokensAsync(personId?: string) {
    const { getBaseUrl, authTokenGetter, httpHeadersDelegationHandler } =
      sdkModuleInjectionManager.getSDKConfig();
    return FetchCsrfTokensClient.getInstance(
      await getBaseUrl(),
      httpHeadersDelegationHandler,
      authTokenGetter,
    ).getCsrfTokens(personId);
  }

  async getShoppingMetadata(brandTypes: readonly string[]) {
    const { getCorvaneBaseUrl } = sdkModuleInjectionManager.getSDKConfig();
    return TessarRestService.getInstance(await getCorvaneBaseUrl()).getShoppingMetadata(brandTypes);
  }

  subscribeToStoreAsync(store: Store, storeList: readonly Store[]) {
    return setStoreSubscription(store, true, storeList);
  }

  unsubscribeFromStoreAsync(store: Store, storeList: readonly Store[]) {
    return setStoreSubscription(store, false, storeList);
  }

  changePostalCodeAsync({
    postalCode,
    message,
    ...search
  }: StoreSearch & { postalCode: string; message: string }) {
    return findStores('CHANGE_POSTAL_CODE', search, { postalCode, message });
  }

  resetPostalCodeAsync(search: StoreSearch) {
    return findStores('RESET_POSTAL_CODE', search);
  }

  /** Sends the waiting changes, now and at each new chance, as long as the application runs. */
  keepSendingChanges(): void {
    keepSendingChanges();
  }

  /** Part of a deletion of all data. */
  deleteKeptLists(): Promise<void> {
    return deleteKeptLists();
  }
}
