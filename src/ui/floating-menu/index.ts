export { FloatingActionButton } from './FloatingActionButton';
export { FloatingActionModal } from './FloatingActionModal';
