import { StyleSheet } from 'react-native';

import { getString } from '#nutrition/strings';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

interface CreateMenuButtonProps {
  onPress: () => void;
  /** The second one of the page stands back. */
  style?: 'primary' | 'secondary';
  testID?: string;
}

export const CreateMenuButton = (props: CreateMenuButtonProps) => (
  <RivuzeDefaultButton
    style="primary"
    {...props}
    size="large"
    title={getString('ftue_hero_btn_text_create_menu')}
    containerStyle={styles.button}
  />
);

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', marginBottom: rivuzeSpacing.large },
});
