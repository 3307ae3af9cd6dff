import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { OOBEPageContainer, VbmOobeHeader } from '../../parts';

interface PicturePageProps {
  title: string;
  description: string;
  /** The picture. */
  children: ReactNode;
  footer: ReactNode;
}

/** A page with a picture and a single message. */
export function PicturePage({ title, description, children, footer }: PicturePageProps) {
  return (
    <OOBEPageContainer
      renderHeader={() => <VbmOobeHeader title={title} description={description} />}
      renderFooter={() => footer}
    >
      <View style={styles.picture}>{children}</View>
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
