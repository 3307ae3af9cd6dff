export { FloatingActionButton } from './FloatingActionButton';
export { FloatingActionModal, hasLiveMenuPages } from './FloatingActionModal';
