import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { fileSystem, pathFrom } from '#camera-workouts/base';
import { AiwLogger, DirNames } from '#camera-workouts/vocabulary';
import { describeError } from '#platform/utilities';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { IcoRefresh } from '#ui/icons';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { bytesToReadableUnit } from '../rows/bytesToReadableUnit';

const SUB_DIRECTORIES = Object.values(DirNames);

interface CacheSizes {
  total: number;
  subDirSizes: ReadonlyMap<string, number>;
}

const NO_SIZES: CacheSizes = { total: 0, subDirSizes: new Map() };

const sizeOf = async (path: string) =>
  (await fileSystem.exists(path)) ? fileSystem.getDirSize(path) : 0;

/** Measures the cache. Undefined if there is none. */
async function measureCache(): Promise<CacheSizes | undefined> {
  const directory = await fileSystem.getDomainCachesDir();
  if (!(await fileSystem.exists(directory))) return undefined;
  const [total, ...sizes] = await Promise.all([
    fileSystem.getDirSize(directory),
    ...SUB_DIRECTORIES.map((name) => sizeOf(pathFrom(directory, name))),
  ]);
  return {
    total,
    subDirSizes: new Map(SUB_DIRECTORIES.map((name, index) => [name, sizes[index] ?? 0])),
  };
}

async function clearCache(): Promise<void> {
  const directory = await fileSystem.getDomainCachesDir();
  await fileSystem.unlink(directory);
  await fileSystem.mkdir(pathFrom(directory, DirNames.ASSETS));
}

/** The files that camera workouts have downloaded and recorded. */
export function CacheSection() {
  const [{ total, subDirSizes }, setSizes] = useState(NO_SIZES);
  const [canClear, setCanClear] = useState(false);

  async function refresh() {
    try {
      const measured = await measureCache();
      if (measured) setSizes(measured);
      setCanClear(measured !== undefined);
    } catch (error) {
      AiwLogger.error(`The cache can't be measured: ${describeError(error)}`);
    }
  }
  // oxlint-disable-next-line react/set-state-in-effect -- The phone answers later.
  useEffect(() => void refresh(), []);

  async function clear() {
    try {
      await clearCache();
      void refresh();
    } catch (error) {
      AiwLogger.error(`The cache can't be cleared: ${describeError(error)}`);
    }
  }

  return (
    <View style={styles.section}>
      <RivuzePrimaryButton
        title="Clear AIW Caches Folder"
        testID="clearCachesFolder"
        disabled={!canClear}
        onPress={() => void clear()}
      />
      <View style={styles.total}>
        <RivuzeText>{`Total Size: ${bytesToReadableUnit(total)}`}</RivuzeText>
        <RivuzeSmallImageButton
          imageSource={IcoRefresh}
          accessibilityLabel="Refresh"
          onPress={() => void refresh()}
        />
      </View>
      {SUB_DIRECTORIES.map((name) => (
        <RivuzeText key={name}>
          {`${name}: ${bytesToReadableUnit(subDirSizes.get(name) ?? 0)}`}
        </RivuzeText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.small },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
