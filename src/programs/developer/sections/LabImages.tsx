/*
 * Lists the pictures held in the lab domain's map from image ids to addresses, and offers a field
 * for drawing another one by its file name. The list is a snapshot taken on mounting; closing and
 * reopening takes a new one. The first picture of the snapshot also supplies the base address for
 * the field.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LabImage, useLabDomain } from '#programs/base';
import { RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const SIZE = 100;

/**
 * Draws a picture by its name. The folder is that of a known picture, as its host isn't known
 * otherwise.
 */
function SvgRenderCheck({ someAddress }: { someAddress: string }) {
  const [name, setName] = useState('');
  // Resolving against a known address replaces its last path segment: "a b.svg" against a path of
  // /x/y.svg gives /x/a%20b.svg. Encoding first keeps slashes and colons in the name from changing
  // the folder or host. While nothing is typed no address is built. The address is also the
  // image's key, so each new one mounts a new image.
  const src = name && new URL(encodeURIComponent(name), someAddress).href;
  return (
    <View style={styles.check}>
      <RivuzeText style={styles.title}>Checking an SVG for render errors</RivuzeText>
      <RivuzeText>
        Enter the file name as the media library has it: not the asset id, and without the
        rendition&apos;s suffix, which starts with &quot;._CB&quot;. The rest of the address is
        added around it.
      </RivuzeText>
      <RivuzeDeveloperTextField label="File name" value={name} onChangeText={setName} />
      <LabImage key={src} src={src || undefined} width={SIZE} height={SIZE} />
    </View>
  );
}

/** Shows every picture that the programs have looked up. */
export function LabImages({ onClose }: { onClose: () => void }) {
  const addresses = useLabDomain((lab) => lab.labImageIdsToSrc);
  // The pictures when the list was opened.
  const [images] = useState(() =>
    [...addresses].toSorted(([one], [other]) => one.localeCompare(other)),
  );
  // Undefined when no picture is known, and then the check is left out, as it would have no folder
  // to start from.
  const [someImage] = images;

  return (
    <RivuzeBottomSheet visible onCloseTouch={onClose} title="Lab images">
      <RivuzeText>{`${images.length} images total; toggle this section to refresh`}</RivuzeText>
      {someImage && <SvgRenderCheck someAddress={someImage[1]} />}
      {images.map(([id, src], index) => (
        <View key={id} style={styles.image}>
          <LabImage src={src} width={SIZE} height={SIZE} />
          <RivuzeText>{`${index + 1}. ${id}`}</RivuzeText>
          <RivuzeText>{src}</RivuzeText>
        </View>
      ))}
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  check: {
    gap: rivuzeSpacing.small,
    marginVertical: rivuzeSpacing.base,
    padding: rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.core100,
  },
  title: { fontFamily: fontsV2.orlen.bold },
  image: { marginBottom: rivuzeSpacing.base },
});
