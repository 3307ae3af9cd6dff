import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

interface ThirdPartyAttributionProps {
  provider?: string;
  style?: StyleProp<TextStyle>;
}

/** Says who offers a program, in a line under its title. */
export const ThirdPartyAttribution = ({ provider, style }: ThirdPartyAttributionProps) =>
  provider ? (
    <RivuzeText testID="third-party-attribution" style={[styles.provider, style]}>
      {provider}
    </RivuzeText>
  ) : null;

const styles = StyleSheet.create({
  provider: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
});
