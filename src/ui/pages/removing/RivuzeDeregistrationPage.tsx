import { StyleSheet, View } from 'react-native';

import { RivuzeStaticSizeLoadingSpinner } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { usePageInsets } from '../frame/usePageInsets';
import { KeepScreenAliveView } from '../live/KeepScreenAliveView';
import { RivuzeScrollingChildPage } from '../scrolling/scrollingPages';
import { FarewellHills } from './FarewellHills';

const SPINNER_TEST_ID = 'DeregistrationPageSpinner';
const SPINNER_SIZE = 128;

interface RivuzeDeregistrationPageProps {
  title: string;
  contentText: string;
}

/** The page that shows while a device is removed or the account signs out. It has no controls. */
export function RivuzeDeregistrationPage({ title, contentText }: RivuzeDeregistrationPageProps) {
  const { bottom } = usePageInsets();

  return (
    <RivuzeScrollingChildPage headerMode="Scrolling" title={title} shouldRenderSyncSpinner={false}>
      <KeepScreenAliveView />
      <View style={styles.column}>
        <RivuzeText autoAccessibilityFocus style={styles.text}>
          {contentText}
        </RivuzeText>
        <View testID={SPINNER_TEST_ID} style={styles.spinner}>
          <RivuzeStaticSizeLoadingSpinner visible size={SPINNER_SIZE} />
        </View>
        {/* The hills stand on the tab bar. Without one, they extend to the screen's edge. */}
        <FarewellHills style={[styles.picture, { marginBottom: -bottom }]} />
      </View>
    </RivuzeScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end' },
  text: {
    ...rivuzeFontsV2.h2,
    marginTop: rivuzeSpacing.large,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  spinner: { flexGrow: 1, justifyContent: 'center', paddingVertical: rivuzeSpacing.medium },
  picture: { alignSelf: 'flex-end' },
});
