export interface ErrorModalProps {
  visible: boolean;
  onDismiss: () => void;
}
