import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { InsightSvg } from '../cards/InsightSvg';
import { sectionStyles } from '../report/sections/sectionStyles';
import { pictureAddressOf } from './pictureAddressOf';

export default function ImageAssetsDebugPage() {
  const [fileName, setFileName] = useState('asleep_up_f771a41d');

  return (
    <RivuzeNavigationScrollingChildPage title="Insight pictures">
      <View style={sectionStyles.section}>
        <RivuzeText style={sectionStyles.message}>
          Type the file name as the media service lists it: not the asset id, and without tag suffix
          and “.svg”. The address of the insights folder is added. If a picture fails to load, leave
          this page and open it again.
        </RivuzeText>
        <TextInput
          aria-label="File name"
          autoCapitalize="none"
          autoCorrect={false}
          value={fileName}
          onChangeText={setFileName}
          style={styles.field}
        />
        <View style={styles.picture}>
          <InsightSvg imageUri={pictureAddressOf(fileName)} width={200} height={200} />
        </View>
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  field: {
    ...rivuzeFontsV2.base,
    minHeight: minTouchSize,
    textAlign: 'center',
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core700,
  },
});
