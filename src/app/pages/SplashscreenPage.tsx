import { StyleSheet, View } from 'react-native';

import { isStoreBuild } from '#platform/utilities';
import { PageMessage } from '#ui/first-view';
import { ErrorPicture } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { showFirstRoute, useHasStartFailed } from '../start/firstRoute';
import { getString } from '../strings';
import { OrvelLogoOnGreen } from './OrvelLogo';
import { SafePage } from './SafePage';

/** The color of the phone's own launch screen, which this page replaces. */
const SPLASH_GREEN = '#00A982';

function StartFailure() {
  return (
    <SafePage>
      <PageMessage
        role="alert"
        picture={ErrorPicture}
        title={getString('start_failed_title')}
        text={getString('start_failed_text')}
        action={{
          title: commonStrings.getString('try_again'),
          onPress: () => void showFirstRoute(),
        }}
      />
    </SafePage>
  );
}

export function SplashscreenPage() {
  if (useHasStartFailed()) return <StartFailure />;

  return (
    <View testID="splash-page" style={styles.page}>
      <View accessible role="img" aria-label={getString('product_name')}>
        <OrvelLogoOnGreen />
      </View>
      {!isStoreBuild() && (
        <RivuzeText style={styles.note}>{getString('confidential_beta')}</RivuzeText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: SPLASH_GREEN },
  note: {
    ...rivuzeFontsV2.small,
    position: 'absolute',
    bottom: rivuzeSpacing.huge,
    color: rivuzeColorsV2.coreDark,
  },
});
