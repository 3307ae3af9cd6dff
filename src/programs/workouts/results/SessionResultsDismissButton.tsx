import { getString } from '#programs/base';
import { RivuzeDefaultButton } from '#ui/second-generation';

export const SessionResultsDismissButton = ({ onDismiss }: { onDismiss: () => void }) => (
  <RivuzeDefaultButton
    size="large"
    style="primary"
    title={getString('ridez_done')}
    onPress={onDismiss}
  />
);
