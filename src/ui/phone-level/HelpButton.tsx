import { StyleSheet } from 'react-native';

import { RivuzeButtonTextStandard, type RivuzeButtonTextStandardProps } from '#ui/buttons';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';

/** A translucent white, through which the camera's picture is visible. */
const BACKGROUND = '#FFFFFF70';

export function HelpButton(props: Partial<RivuzeButtonTextStandardProps>) {
  return (
    <RivuzeButtonTextStandard
      title={getString('get_help')}
      buttonStyle={styles.pill}
      textStyle={styles.text}
      backgroundUnderlayColor={BACKGROUND}
      textUnderlayColor={rivuzeColorsV2.brand300}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    height: rivuzeSpacing.large,
    minWidth: 100,
    backgroundColor: BACKGROUND,
  },
  text: {
    ...rivuzeFontsV2.linkSmall,
    color: rivuzeColorsV2.coreDark,
    marginHorizontal: rivuzeSpacing.small,
  },
});
