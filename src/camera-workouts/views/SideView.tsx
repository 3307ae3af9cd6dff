/*
 * Turns a text and up to two button descriptions into the content of a `SidePanel`. The other
 * props are handed on as they are, so visibility, animation, title and the buttons' container
 * style take effect there. The primary button comes before the secondary one, and only the
 * secondary can have an arrow.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { RivuzeBulletPointList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 } from '#ui/tokens';

import { SidePanel } from './SidePanel';
import { TouchableOpacityButton } from './TouchableOpacityButton';

interface SideViewProps {
  visible?: boolean;
  animate?: boolean;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * As a list, the text is split at its line breaks: 'Stand up\nStep back' gives two bullets, and
   * a missing text gives an empty list.
   */
  subtitle?: string;
  subtitleStyle?: StyleProp<TextStyle>;
  /** Whether each line of the text has a bullet. */
  isListedSubtitle?: boolean;
  primaryButtonTitle?: string;
  primaryButtonVisible?: boolean;
  primaryButtonOnPress?: () => void;
  primaryButtonContainer?: StyleProp<ViewStyle>;
  secondaryButtonTitle?: string;
  secondaryButtonVisible?: boolean;
  secondaryButtonOnPress?: () => void;
  secondaryButtonArrowVisible?: boolean;
  buttonsContainerStyle?: StyleProp<ViewStyle>;
}

/** A panel over its parent with help or a choice. */
export function SideView({ subtitle, ...props }: SideViewProps) {
  // `buttons` stands after the spread props, so the pair built here is what the panel gets.
  return (
    <SidePanel
      {...props}
      buttons={
        <>
          <TouchableOpacityButton
            title={props.primaryButtonTitle}
            isVisible={props.primaryButtonVisible}
            onPress={props.primaryButtonOnPress}
            buttonContainerStyle={props.primaryButtonContainer}
          />
          <TouchableOpacityButton
            kind="secondary"
            title={props.secondaryButtonTitle}
            isVisible={props.secondaryButtonVisible}
            onPress={props.secondaryButtonOnPress}
            arrowVisible={props.secondaryButtonArrowVisible}
            arrowFill={rivuzeColorsV2.brand600}
          />
        </>
      }
    >
      {props.isListedSubtitle ? (
        <RivuzeBulletPointList
          texts={subtitle?.split('\n') ?? []}
          textStyle={[styles.text, props.subtitleStyle]}
        />
      ) : (
        <RivuzeText style={[styles.text, props.subtitleStyle]}>{subtitle}</RivuzeText>
      )}
    </SidePanel>
  );
}

/**
 * This colour comes before `subtitleStyle`, which can therefore replace it.
 */
const styles = StyleSheet.create({ text: { color: rivuzeColorsV2.core900 } });
