import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface EmptyCardProps {
  image: Picture;
  /** The picture's style. By default, the picture fills the card. */
  imageStyle?: StyleProp<ViewStyle>;
  titleText: string;
  titleTextStyle?: StyleProp<TextStyle>;
  bodyText?: string;
  linkText: string;
  onPressLink: () => void;
  testId: string;
}

/** Shown in place of a chart that has no figures. */
export function EmptyCard(props: EmptyCardProps) {
  const { image: Image, imageStyle, titleText, titleTextStyle, bodyText } = props;

  return (
    <View style={styles.card}>
      <View style={imageStyle ?? StyleSheet.absoluteFill}>
        <Image width="100%" height="100%" preserveAspectRatio="xMidYMid slice" />
      </View>
      <RivuzeText role="heading" aria-level={2} style={titleTextStyle ?? styles.title}>
        {titleText}
      </RivuzeText>
      {!!bodyText && <RivuzeText style={styles.body}>{bodyText}</RivuzeText>}
      <RivuzeLinkButton
        type="secondary"
        size="tiny"
        text={props.linkText}
        textStyle={styles.link}
        testID={props.testId}
        onPress={props.onPressLink}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.base,
    height: 250,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    overflow: 'hidden',
  },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
  body: { textAlign: 'center' },
  link: { ...rivuzeFontsV2.capsMedium, color: rivuzeColorsV2.brand600 },
});
