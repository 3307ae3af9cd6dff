import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeSectionHeaderUnderlined } from '#ui/headers';
import { bivoLocalization, inCapitals } from '#ui/strings';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TextBoldable } from './TextBoldable';

export interface BiometricDescriptionSectionProps {
  /** A text may have **bold** runs. An element has to bring its own gutters. */
  content: string | ReactElement;
  testID?: string;
}

function renderContent({ content }: BiometricDescriptionSectionProps): ReactElement {
  if (typeof content !== 'string') return content;

  return (
    <TextBoldable style={styles.text} textBreakStrategy="simple">
      {content}
    </TextBoldable>
  );
}

/** Explains a figure, at the end of its page. */
export function BiometricDescriptionSection(props: BiometricDescriptionSectionProps) {
  const title = bivoLocalization.getString('rivuze_metric_description_section_title');

  return (
    <View testID={props.testID}>
      <RivuzeSectionHeaderUnderlined title={inCapitals(title)} />
      <View style={styles.body}>{renderContent(props)}</View>
    </View>
  );
}

/** Renders the body without the header, for a page that places it by itself. */
BiometricDescriptionSection.renderContent = renderContent;

const styles = StyleSheet.create({
  body: { paddingTop: rivuzeSpacing.medium, backgroundColor: rivuzeColorsV2.primaryBackground },
  text: { ...rivuzeFontsV2.paragraphBase, marginHorizontal: rivuzeSpacing.outsideGutter },
});
