import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeDeveloperTextField, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { InsightSvg } from '../parts/InsightSvg';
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
        <RivuzeDeveloperTextField label="File name" value={fileName} onChangeText={setFileName} />
        <View style={styles.picture}>
          <InsightSvg imageUri={pictureAddressOf(fileName)} width={200} height={200} />
        </View>
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center' } });
