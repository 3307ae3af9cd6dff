/*
 * Lists the preferences behind a first menu as pairs of title and content between two dividers,
 * followed by a note on updating them. The caller picks one of the default lists for its entry
 * point and may add the person's recent choices. The default lists look up their texts once, when
 * the module loads.
 */
import { StyleSheet, View } from 'react-native';

import { VerticalSpacer } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/**
 * One line of the list.
 */
export interface GenerateMealPreferenceItem {
  /**
   * Also serves as the React key, so it must be unique across the default and the dynamic entries
   * together. A dynamic entry doesn't replace a default with the same title: both would be drawn,
   * with clashing keys.
   */
  title: string;
  content: string;
}

/** The defaults after choosing an eating style: three meals a day. */
export const eatingStyleIngressGenerateMealDefaultContentList: readonly GenerateMealPreferenceItem[] =
  [
    {
      title: getString('generate_meal_confirmation_on_your_menu'),
      content: getString('generate_meal_confirmation_default_meals_per_week'),
    },
  ];

/** The defaults after answering the questions: the classic style. */
export const ftueQuizIngressGenerateMealDefaultContentList: readonly GenerateMealPreferenceItem[] =
  [
    {
      title: getString('generate_meal_confirmation_eating_style'),
      content: getString('eating_style_real_foods'),
    },
  ];

/**
 * A spacer one point high with a background color, which makes it look like a line.
 */
const Divider = () => <VerticalSpacer height={1} backgroundColor={rivuzeColorsV2.core400} />;

interface GenerateMealPreferenceListProps {
  /**
   * Shown after the dynamic entries, in the given order.
   */
  defaultPreferenceList: readonly GenerateMealPreferenceItem[];
  /** The person's latest choices, which come first. */
  dynamicPreferenceList?: readonly GenerateMealPreferenceItem[];
}

/** The preferences by which the first menu will be planned. */
export const GenerateMealPreferenceList = ({
  defaultPreferenceList,
  dynamicPreferenceList = [],
}: GenerateMealPreferenceListProps) => (
  <View>
    <Divider />
    {[...dynamicPreferenceList, ...defaultPreferenceList].map(({ title, content }) => (
      <View key={title} style={styles.item}>
        <RivuzeText style={styles.title}>{title}</RivuzeText>
        <RivuzeText style={styles.content}>{content}</RivuzeText>
      </View>
    ))}
    <VerticalSpacer height={rivuzeSpacing.base} />
    <Divider />
    <VerticalSpacer height={rivuzeSpacing.base} />
    <RivuzeText style={styles.content}>
      {getString('generate_meal_preference_update_message')}
    </RivuzeText>
  </View>
);

/**
 * The closing note shares the content style with the entries, so a change to it affects both.
 */
const styles = StyleSheet.create({
  item: { marginTop: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.core800 },
  content: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreDark },
});
