import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { RiDezEmptyScene } from '#programs/pictures';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface NoActiveProgramsContainerProps {
  switchToBrowseCallback: () => void;
}

/** Where the programs will be, and the way to a first one. */
export const NoActiveProgramsContainer = ({
  switchToBrowseCallback,
}: NoActiveProgramsContainerProps) => (
  <View style={styles.empty}>
    <RiDezEmptyScene />
    <RivuzeText style={styles.tagline}>{getString('ridez_inspiration')}</RivuzeText>
    <RivuzeLinkButton
      testID="find-a-workshop-link"
      text={getString('ridez_find_workshop')}
      onPress={switchToBrowseCallback}
    />
  </View>
);

const styles = StyleSheet.create({
  empty: {
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.large,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  tagline: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
