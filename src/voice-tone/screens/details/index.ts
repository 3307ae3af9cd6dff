export { DeleteConversationFooter } from './DeleteConversationFooter';
