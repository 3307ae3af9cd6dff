export { ConversationList } from './ConversationList';
export {
  CONVERSATION_LIST_HEADER_TEST_ID,
  ConversationListAndHeader,
  EMPTY_CONVERSATION_LIST_TEST_ID,
} from './ConversationListAndHeader';
export { useOrderedNotableMoments } from './lists';
export { SessionUploadState } from './SessionUploadState';
