import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { vbmL10n, type VbmStringKey } from '../../../strings';

interface TextProps {
  text: VbmStringKey;
  testID?: string;
}

export function BlockTitle({ text, testID }: TextProps): ReactNode {
  return (
    <RivuzeText testID={testID} role="heading" style={styles.title}>
      {vbmL10n.getString(text)}
    </RivuzeText>
  );
}

export function BlockText({ text, testID }: TextProps): ReactNode {
  return (
    <RivuzeText testID={testID} style={styles.text}>
      {vbmL10n.getString(text)}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brandText },
  text: { ...rivuzeFontsV2.paragraphBase, color: rivuzeColorsV2.core800 },
});
