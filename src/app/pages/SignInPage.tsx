import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IcoWarning, pictureTones } from '#ui/icons';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { MorningHills } from './landscapes';
import { OrvelLogo } from './OrvelLogo';
import { useSignIn } from './useSignIn';

/** The page for people who aren't signed in, for whatever reason. */
export function SignInPage({ title, text }: { title: string; text: string }) {
  const { top, bottom } = useSafeAreaInsets();
  const { status, signIn } = useSignIn();

  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <View style={[styles.scene, { paddingTop: top }]}>
        <View style={StyleSheet.absoluteFill}>
          <MorningHills width="100%" height="100%" preserveAspectRatio="xMidYMax slice" />
        </View>
        <View style={styles.brand}>
          <OrvelLogo width={rivuzeSpacing.large} />
          <RivuzeText style={styles.name}>{getString('product_name')}</RivuzeText>
        </View>
      </View>

      <View style={styles.words}>
        <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
          {title}
        </RivuzeText>
        <RivuzeText style={styles.text}>{text}</RivuzeText>
        {/* This keeps room for the message, so that the button doesn't move when it appears. */}
        <View style={styles.problemPlace}>
          {status === 'offline' && (
            <LiveRegion role="alert" style={styles.problem}>
              <IcoWarning width={rivuzeSpacing.base} color={rivuzeColorsV2.error} />
              <RivuzeText style={styles.problemText}>
                {commonStrings.getString('failure_offline')}
              </RivuzeText>
            </LiveRegion>
          )}
        </View>
        <RivuzePrimaryButton
          title={getString('launch_page_sign_in')}
          isLoading={status === 'signingIn'}
          onPress={signIn}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  scene: { flex: 1, overflow: 'hidden' },
  brand: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    margin: rivuzeSpacing.outsideGutter,
  },
  name: { ...rivuzeFontsV2.h2, color: pictureTones.band.main },
  words: {
    gap: rivuzeSpacing.small,
    paddingTop: rivuzeSpacing.large,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.brandText },
  text: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.core800 },
  problemPlace: { justifyContent: 'center', minHeight: rivuzeSpacing.xl },
  problem: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  problemText: { ...rivuzeFontsV2.small, flex: 1, color: rivuzeColorsV2.error },
});
