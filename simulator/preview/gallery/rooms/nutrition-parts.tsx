/*
 * Shows the small shared parts of the nutrition screens: header, checkmarks, link, bottom sheet
 * and remote pictures. One on/off value drives the section header and the first two checkmarks, so
 * a press on one of them changes them all. The bottom sheet has a visibility of its own, opened by
 * a button and closed either by its close touch or by the button in its footer. The pictures come
 * from two lists of file names, each turned into an address by getPictureUrl as it is drawn.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';

import {
  BrowseRecipesLink,
  CheckmarkButton,
  NutritionBottomSheet,
  NutritionImage,
  SectionHeader,
  useVisibilityState,
} from '#nutrition/parts';
import {
  AdherenceCheckboxEmpty,
  AdherenceCheckboxFilled,
  getPictureUrl,
  type PictureFile,
} from '#nutrition/pictures';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { Example, Row, Section } from '../parts';

/**
 * Drawn in boxes 40 wide and 24 high. The file name is also the React key within its row, so a
 * name may stand here only once.
 */
const SMALL: PictureFile[] = [
  'bqdaazzjdp.svg',
  'wiypepkkxz.svg',
  'lpfvizqumo.svg',
  'svqtcaasvb.svg',
  'mgqivgeyec.svg',
  'bvutvzoede.svg',
  'fpgzpmkljw.png',
];

/**
 * Drawn at 160 by 90, a ratio of 16:9. As with the small ones, the file names are the keys and
 * must not repeat.
 */
const LARGE: PictureFile[] = [
  'gaeybvzkyv.jpg',
  'cvhgigxisk.jpg',
  'ugezqayemi.jpg',
  'iqgtlsnvju.jpg',
  'yywkikfwmi.jpg',
  'iqoqrvqgbg.jpg',
  'xanbnqcihb.jpg',
];

const ROWS = Array.from({ length: 40 }, (_, index) => `Line ${index + 1}`);

export default function NutritionParts() {
  // Starts as true, so the header is expanded and the checkmarks are filled at first. The busy
  // checkmark doesn't read it: that one stays selected and loading.
  const [isOn, setIsOn] = useState(true);
  const { isVisible, show, hide } = useVisibilityState(false);
  // Negates the value seen by the current render. With isOn true, two calls before the next render
  // would both set false.
  const toggle = () => setIsOn(!isOn);

  return (
    <>
      <Section title="Controls">
        <SectionHeader
          title="Completed"
          titleSuffix="(3)"
          isExpanded={isOn}
          toggleIsExpanded={toggle}
        />
        <Row>
          <Example label="usual">
            <CheckmarkButton
              testID="a"
              accessibilityLabel="Usual"
              height={24}
              width={24}
              isSelected={isOn}
              onPress={toggle}
            />
          </Example>
          <Example label="of the menu">
            <CheckmarkButton
              testID="b"
              accessibilityLabel="Of the menu"
              height={32}
              width={32}
              isSelected={isOn}
              onPress={toggle}
              emptyCheckbox={AdherenceCheckboxEmpty}
              filledCheckbox={AdherenceCheckboxFilled}
            />
          </Example>
          <Example label="busy">
            <CheckmarkButton
              testID="c"
              accessibilityLabel="Busy"
              height={32}
              width={32}
              isSelected
              isLoading
              onPress={toggle}
            />
          </Example>
        </Row>
        <BrowseRecipesLink name="Browse recipes" logAnalytics={() => {}} />
      </Section>
      <Section title="Sheet">
        <RivuzeDefaultButton title="Open" onPress={show} />
        <NutritionBottomSheet
          visible={isVisible}
          onCloseTouch={hide}
          showTopScrim
          showBottomScrim
          footer={<RivuzeDefaultButton title="Choose" onPress={hide} />}
        >
          <ScrollView>
            {ROWS.map((row) => (
              <RivuzeText key={row}>{row}</RivuzeText>
            ))}
          </ScrollView>
        </NutritionBottomSheet>
      </Section>
      <Section title="Pictures of the media host">
        <Row>
          {SMALL.map((file) => (
            <NutritionImage key={file} height={24} width={40} cardImageUrl={getPictureUrl(file)} />
          ))}
        </Row>
        <Row>
          {LARGE.map((file) => (
            <NutritionImage key={file} height={90} width={160} cardImageUrl={getPictureUrl(file)} />
          ))}
        </Row>
      </Section>
    </>
  );
}
