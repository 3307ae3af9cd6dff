import { useEffect, useState } from 'react';
import { Alert, StyleSheet, View } from 'react-native';

import { describeError, RivuzePersistentStorage } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { Buttons } from './parts';

interface CacheDebugUtilProps {
  cacheName: string;
  cacheKeys: readonly string[];
  clearCache: () => Promise<unknown>;
}

function CacheDisplay({ cacheKeys }: Pick<CacheDebugUtilProps, 'cacheKeys'>) {
  const [texts, setTexts] = useState<(string | null)[]>();

  useEffect(() => {
    Promise.all(cacheKeys.map((key) => RivuzePersistentStorage.getItem(key))).then(
      setTexts,
      (error: unknown) => Alert.alert("The cache can't be read", describeError(error)),
    );
  }, [cacheKeys]);

  return texts?.map((text, index) => (
    <View key={cacheKeys[index]}>
      <RivuzeText role="heading" aria-level={3} style={styles.key}>
        {cacheKeys[index]}
      </RivuzeText>
      <RivuzeText selectable style={styles.stored}>
        {text}
      </RivuzeText>
    </View>
  ));
}

export function CacheDebugUtil({ cacheName, cacheKeys, clearCache }: CacheDebugUtilProps) {
  const [isShown, setShown] = useState(false);

  function clear() {
    clearCache().catch((error: unknown) =>
      Alert.alert("The cache wasn't cleared", describeError(error)),
    );
    setShown(false);
  }

  return (
    <>
      <Buttons
        actions={{
          [`Clear ${cacheName} Cache`]: clear,
          [`${isShown ? 'Hide' : 'Show'} ${cacheName} Cache`]: () => setShown(!isShown),
        }}
      />
      {isShown && <CacheDisplay cacheKeys={cacheKeys} />}
    </>
  );
}

const styles = StyleSheet.create({
  key: { ...rivuzeFontsV2.small, fontFamily: fontsV2.orlen.bold, color: rivuzeColorsV2.brandText },
  stored: { ...rivuzeFontsV2.tiny, fontFamily: fontsV2.orlenMono.regular },
});
