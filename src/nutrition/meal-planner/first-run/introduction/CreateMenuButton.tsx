import { StyleSheet } from 'react-native';

import { getString } from '#nutrition/strings';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

interface CreateMenuButtonProps {
  onPress: () => void;
  testID?: string;
}

export const CreateMenuButton = (props: CreateMenuButtonProps) => (
  <RivuzePrimaryButton
    {...props}
    size="large"
    title={getString('ftue_hero_btn_text_create_menu')}
    containerStyle={styles.button}
  />
);

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', marginBottom: rivuzeSpacing.large },
});
