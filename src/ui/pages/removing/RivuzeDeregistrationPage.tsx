import { StyleSheet, View } from 'react-native';

import { isIOS } from '#native';
import { RivuzeStaticSizeLoadingSpinner } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RivuzeScrollingChildPage } from '../scrolling/scrollingPages';
import { FarewellHills } from './FarewellHills';

const SPINNER_TEST_ID = 'DeregistrationPageSpinner';
const SPINNER_SIZE = 128;

interface RivuzeDeregistrationPageProps {
  title: string;
  contentText: string;
}

/** Shown while a device is removed or the account signs out. There is nothing to press. */
export function RivuzeDeregistrationPage({ title, contentText }: RivuzeDeregistrationPageProps) {
  return (
    <RivuzeScrollingChildPage headerMode="Scrolling" title={title} shouldRenderSyncSpinner={false}>
      <View style={[styles.column, isIOS() && styles.raised]}>
        <RivuzeText autoAccessibilityFocus style={styles.text}>
          {contentText}
        </RivuzeText>
        <View testID={SPINNER_TEST_ID} style={styles.spinner}>
          <RivuzeStaticSizeLoadingSpinner visible size={SPINNER_SIZE} />
        </View>
        <FarewellHills style={styles.picture} />
      </View>
    </RivuzeScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
  raised: { marginBottom: rivuzeSpacing.huge },
  text: {
    ...rivuzeFontsV2.h2,
    marginTop: rivuzeSpacing.large,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  spinner: { flexGrow: 1, justifyContent: 'center', paddingVertical: rivuzeSpacing.medium },
  picture: { alignSelf: 'flex-end', marginBottom: rivuzeSpacing.medium },
});
