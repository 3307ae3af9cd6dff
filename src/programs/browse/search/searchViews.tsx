import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface SearchEmptyViewProps {
  iconSvg: Picture;
  secondaryText: string;
}

interface SearchErrorViewProps extends SearchEmptyViewProps {
  primaryText?: string;
}

/** A search that found nothing. */
export const SearchErrorView = ({
  iconSvg: Illustration,
  primaryText,
  secondaryText,
}: SearchErrorViewProps) => (
  <View style={styles.view}>
    <Illustration style={styles.picture} />
    {primaryText !== undefined && (
      <RivuzeText role="status" numberOfLines={5} style={styles.primary}>
        {primaryText}
      </RivuzeText>
    )}
    <RivuzeText style={styles.secondary}>{secondaryText}</RivuzeText>
  </View>
);

/** Before a search. */
export const SearchEmptyView = (props: SearchEmptyViewProps) => <SearchErrorView {...props} />;

const styles = StyleSheet.create({
  view: {
    alignItems: 'center',
    marginTop: rivuzeSpacing.huge,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  picture: { marginBottom: rivuzeSpacing.medium },
  primary: {
    ...rivuzeFontsV2.medium,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.baseText,
    textAlign: 'center',
  },
  secondary: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core700, textAlign: 'center' },
});
