import { StyleSheet, View, type ViewProps } from 'react-native';

import { cornerRadius, rivuzeColorsV2, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

export const rivuzeCardStyles = StyleSheet.create({
  card: {
    ...rivuzeShadowsV2.shadow100,
    padding: rivuzeSpacing.insideGutter,
    borderRadius: cornerRadius,
    // The border makes the card visible on a white page where the phone draws no shadow.
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
});

/** A small white card on a page. */
export function RivuzeCard({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[rivuzeCardStyles.card, style]} />;
}
