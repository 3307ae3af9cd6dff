/*
 * Shows the second-generation buttons in their sizes, states and icon positions, followed by
 * components that depend on feature gates. Apart from the selectable buttons, which keep a choice
 * of their own, the room holds no state and its buttons have no press handlers. The gated
 * components get their treatments from a context filled with fixed sample data, so they don't
 * depend on the app's real configuration.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FeatureGateContext } from '#platform/configuration';
import { CaretIcon, IcoAdd } from '#ui/icons';
import {
  BinaryFeatureAwareComponent,
  FeatureAwareComponent,
  RivuzeButtonStacked,
  RivuzeLinkButton,
  RivuzePrimaryButton,
  RivuzePrimaryRoundedButton,
  RivuzeSecondaryButton,
  RivuzeSelectableButton,
} from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { Example, Row, Section } from '../parts';

/**
 * Gives one example of each outcome. Recipes has T1, which its render function receives as text.
 * Stories has C, which isn't among the unlockedTreatments, ['T1'], so it is the example for the
 * locked text. As a module constant it stays the same object on every render, so the context
 * doesn't count as changed.
 */
const GATES = { treatmentData: { Recipes: 'T1', Stories: 'C' } };

/**
 * A component of its own, so that a press renders this section again and leaves the rest of the
 * room alone.
 */
function Selectable() {
  // Holds the title of the chosen button, which works as a single choice: pressing Noon deselects
  // Morning, and pressing Noon again changes nothing. Night and Other stand outside the choice,
  // since they have neither a selected prop nor a handler.
  const [chosen, setChosen] = useState('Morning');

  return (
    <Section title="RivuzeSelectableButton">
      <Row>
        {['Morning', 'Noon', 'Evening'].map((time) => (
          <RivuzeSelectableButton
            key={time}
            title={time}
            selected={time === chosen}
            onPress={() => setChosen(time)}
          />
        ))}
        <RivuzeSelectableButton title="Night" disabled />
        <RivuzeSelectableButton title="Other" icon={<IcoAdd width={16} />} />
      </Row>
    </Section>
  );
}

/**
 * Mind how icons are passed: the primary and secondary buttons take a finished element with its
 * own width, but RivuzeLinkButton takes the component itself, so that one sample works for all
 * three link sizes. The long title without a size shows how a button copes with text wider than
 * its row.
 */
export default function SecondGeneration() {
  return (
    <>
      <Section title="RivuzeDefaultButton">
        <Example label="Large, medium, small">
          <Row>
            <RivuzePrimaryButton size="large" title="Save" />
            <RivuzePrimaryButton size="medium" title="Edit" />
            <RivuzePrimaryButton size="small" title="Join" />
          </Row>
          <Row>
            <RivuzeSecondaryButton size="large" title="Add" icon={<IcoAdd width={20} />} />
            <RivuzeSecondaryButton size="medium" title="Cancel" />
            <RivuzeSecondaryButton size="small" title="More" rightIcon={<CaretIcon width={16} />} />
          </Row>
        </Example>
        <Example label="Loading, disabled">
          <Row>
            <RivuzePrimaryButton title="Saving" isLoading />
            <RivuzeSecondaryButton title="Adding" isLoading />
            <RivuzePrimaryButton title="Save" disabled />
            <RivuzeSecondaryButton title="Add" disabled />
          </Row>
        </Example>
        <Example label="Rounded; with a long title">
          <RivuzePrimaryRoundedButton size="medium" title="Start workout" />
          <RivuzePrimaryButton title="Save these changes and send them to all of my devices" />
        </Example>
      </Section>

      <Selectable />

      <Section title="RivuzeLinkButton">
        {(['base', 'small', 'tiny'] as const).map((size) => (
          <Example key={size} label={size}>
            <View style={styles.links}>
              <RivuzeLinkButton size={size} text="See all" />
              <RivuzeLinkButton size={size} text="Log" icon={IcoAdd} />
              <RivuzeLinkButton size={size} text="Why" caretRight />
              <RivuzeLinkButton size={size} text="History" type="secondary" />
              <RivuzeLinkButton size={size} text="Share" disabled />
            </View>
          </Example>
        ))}
      </Section>

      <Section title="RivuzeButtonStacked">
        <RivuzeButtonStacked
          buttonProps={{ style: 'primary', title: 'Turn on reminders' }}
          linkProps={{ text: 'Not now' }}
        />
      </Section>

      <Section title="Feature-aware components">
        <FeatureGateContext value={GATES}>
          <FeatureAwareComponent
            featureName="Recipes"
            render={(treatment) => <RivuzeText>Recipes have the treatment {treatment}.</RivuzeText>}
          />
          <BinaryFeatureAwareComponent
            featureName="Stories"
            unlockedTreatments={['T1']}
            unlockedComponent={<RivuzeText>Stories are unlocked.</RivuzeText>}
            lockedComponent={<RivuzeText>Stories are locked.</RivuzeText>}
          />
        </FeatureGateContext>
      </Section>
    </>
  );
}

/**
 * Wrapping lets the five links of one size flow onto a second line on a narrow phone instead of
 * being cut off, and centering lines up those with an icon and those without.
 */
const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: rivuzeSpacing.base },
});
