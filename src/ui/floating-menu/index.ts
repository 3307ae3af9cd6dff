export { FloatingActionButton, floatingButtonArea } from './FloatingActionButton';
export { FloatingActionModal } from './FloatingActionModal';
