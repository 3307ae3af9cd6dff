import { Alert, Button, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { isIOS } from '#native';
import { ArvexManagerKeys } from '#platform/artifacts';
import { describeError } from '#platform/utilities';
import { RivuzeScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { dropArvexAssets, fetchArvexAsset, findArvexUrl } from '../results/body/modelAssets';
import { deleteAllLocalData, deleteLocalAssets } from './localData';

const { JOINT_MATRICES_LOW_RES_KEY, SM_TRIS_BASISV_KEY } = ArvexManagerKeys;

const RELOAD_HINT = isIOS()
  ? ' Press Cmd+R to reload,\nCmd+D or shake for dev menu '
  : ' Double tap R on your keyboard to reload,\nShake or press menu button for dev menu ';

type Buttons = Record<string, () => unknown>;

const PAGES: Buttons = {
  'Launch Twirl demo page': () => navigate('TwirlCaptureNavigationWrapper', {}),
  'Launch Startup flow': () => navigate('StartupFlowNavigationWrapper'),
  'Launch VBC result page': () => navigate('VBCResultPageNavigationWrapper', {}),
  'Launch reminders page': () => navigate('VbcRemindersPage'),
};

const DELETIONS: Buttons = {
  'Delete VBC Local Assets': deleteLocalAssets,
  'Delete All Local Data': deleteAllLocalData,
};

const ARTIFACTS: Buttons = {
  'Send request to ARVEX to retrieve asset URL': () => findArvexUrl(SM_TRIS_BASISV_KEY),
  'Download joint matrices artifact': () => fetchArvexAsset(JOINT_MATRICES_LOW_RES_KEY),
  'Delete joint matrices artifact': () => dropArvexAssets(JOINT_MATRICES_LOW_RES_KEY),
  'Download Sm4-2 basisV artifact': () => fetchArvexAsset(SM_TRIS_BASISV_KEY),
  'Delete Sm4-2 basisV artifact': () => dropArvexAssets(SM_TRIS_BASISV_KEY),
};

/** Runs an action and shows how it ended, which nothing else on the page would tell. */
async function runAndTell(title: string, action: () => unknown): Promise<void> {
  try {
    const result = await action();
    Alert.alert(title, typeof result === 'string' ? result : 'Done');
  } catch (error) {
    Alert.alert(title, describeError(error));
  }
}

const drawSteps = (buttons: Buttons) =>
  Object.entries(buttons).map(([title, action]) => (
    <Button
      key={title}
      color={rivuzeColorsV2.brand600}
      title={title}
      onPress={() => void runAndTell(title, action)}
    />
  ));

export default function VbcDebugPage() {
  return (
    <RivuzeScrollingChildPage>
      <View style={styles.column}>
        <RivuzeText role="heading" style={styles.title}>
          {' Vbc Debug pages '}
        </RivuzeText>
        <RivuzeText style={styles.text}>
          These pages may help for manually debugging issues in the app.
        </RivuzeText>
        <RivuzeText style={styles.text}>{RELOAD_HINT}</RivuzeText>
        {Object.entries(PAGES).map(([title, open]) => (
          <Button
            key={title}
            color={rivuzeColorsV2.brand600}
            title={title}
            onPress={() => open()}
          />
        ))}
        {drawSteps(DELETIONS)}
        <RivuzeText role="heading" style={styles.section}>
          ARVEX Debug
        </RivuzeText>
        {drawSteps(ARTIFACTS)}
      </View>
    </RivuzeScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColorsV2.primaryBackground,
  },
  title: { ...rivuzeFontsV2.large, textAlign: 'center' },
  section: { ...rivuzeFontsV2.base, margin: rivuzeSpacing.small, textAlign: 'center' },
  text: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText, textAlign: 'center' },
});
