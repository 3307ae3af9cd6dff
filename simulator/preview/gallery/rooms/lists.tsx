/*
 * Renders a gallery page that shows list rows, settings, health figures, swipers, education cards
 * and bullet points with fixed sample data. Lists is the page itself and keeps no state; the two
 * parts that react to input, Swipers and Education, are components of their own, so a change in
 * one of them does not render the rest again. Sample data sits at module level and is handed down
 * as props. Presses lead to a shared empty handler, except for the link that changes the education
 * carousel.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { sleep } from '#platform/utilities';
import {
  ActivityPicture,
  IcoBluetooth,
  IcoNotificationsSettings,
  IcoProfileSettings,
  IcoToneSettings,
  NutritionPicture,
  SleepPicture,
} from '#ui/icons';
import {
  BulletPointsWithIndices,
  type EducationCardProps,
  IconContainerStyleEnum,
  RivuzeBiometricList,
  RivuzeBulletPointList,
  RivuzeCarouselTitle,
  RivuzeDomainEducationCarousel,
  RivuzeHealthDataMetricList,
  RivuzeHealthDataSessionAggregateList,
  RivuzeHealthDataSessionList,
  RivuzeHorizontalSwiperSection,
  RivuzeListHeader,
  RivuzeListItem,
  RivuzeListItemToggle,
  RivuzeNotificationToggleCard,
  SettingSection,
  SettingSectionItem,
} from '#ui/lists';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Example, Section } from '../parts';

/**
 * Does nothing, so rows, cards and sessions that take a press handler can be shown without leaving
 * the page. Its name matches the prop, which lets the object literals below pass it by shorthand.
 */
function onPress() {}

/**
 * Answers false one second after each call. Given as beforeValueChange, it lets the toggle row
 * show a change that is turned down after a wait instead of at once. It is a function and not a
 * ready promise, so every attempt waits its own second.
 */
const refuseLate = () => sleep(1000).then(() => false);

/**
 * The swiper headers state a count of 4 as a literal, so adding or removing an entry here means
 * changing those too. The time is read only by the small swiper, through renderBottomText; the
 * shared card shows just the name.
 */
const WORKOUTS = [
  { id: 'run', name: 'Morning run', time: '7:30 AM' },
  { id: 'walk', name: 'Walk to the office and back', time: '9:10 AM' },
  { id: 'swim', name: 'Swim', time: '5:45 PM' },
  { id: 'yoga', name: 'Yoga', time: '9:00 PM' },
];

/**
 * Spread first into all three swipers, so they share data and card, and a prop written after the
 * spread would win over the one from here.
 */
const workouts = {
  data: WORKOUTS,
  // Asks for a name alone, which is why the small swiper can also call it for its extra "Add one"
  // card that has no id or time. It reads styles, a constant declared at the end of the module, so
  // it may run during rendering but not while the module is still loading.
  renderItemContent: ({ name }: { name: string }) => (
    <RivuzeText style={styles.card}>{name}</RivuzeText>
  ),
};

/**
 * The cards differ on purpose in what they leave out: the first has a link title, the second has a
 * press handler without one, and the end card has neither. Keep the end card last, since it closes
 * the series.
 */
const LESSONS: EducationCardProps[] = [
  {
    title: 'Your sleep score',
    description: 'It weighs how long you slept, how soundly, and the time in each stage.',
    visual: SleepPicture,
    onPress,
    pressLinkTitle: 'See how',
  },
  { title: 'Move by day', description: 'It deepens your night.', visual: ActivityPicture, onPress },
  {
    title: "That's the basics",
    description: 'Your first score comes tomorrow.',
    visual: NutritionPicture,
    isEndCard: true,
  },
];

/**
 * Shows the same lessons again under a new carouselId: "Gallery 0" at first, "Gallery 1" after one
 * press. The carousel has no key, so React keeps the mounted instance and the new id reaches it as
 * a changed prop, not as a fresh mount.
 */
function Education() {
  // Serves only to make the id differ. It starts from 0 again when the page is mounted anew, so
  // the same ids come back.
  const [round, setRound] = useState(0);

  return (
    <>
      <RivuzeDomainEducationCarousel carouselId={`Gallery ${round}`} cardProps={LESSONS} />
      <RivuzeLinkButton text="Show another one" onPress={() => setRound(round + 1)} />
    </>
  );
}

/**
 * The large swiper reports where it comes to rest through onSnapToItem, and the label above it
 * repeats that. The other two report nothing to this component.
 */
function Swipers() {
  // A zero-based index that must start equal to the firstCardIndex of the large swiper, or the
  // label is wrong until the first snap. With 1 the label reads "resting on card 2".
  const [restsOn, setRestsOn] = useState(1);

  // The small swiper puts firstItemContent in front of the four workouts, and its header still
  // counts 4, as that card is no session.
  return (
    <Section title="Swipers">
      <Example label={`Large, resting on card ${restsOn + 1}`} tinted fullWidth>
        <RivuzeHorizontalSwiperSection
          {...workouts}
          testID="large"
          title="Today's workouts"
          firstCardIndex={1}
          onSnapToItem={setRestsOn}
          enablePaginationDots
          addCustomCardShadow
        />
      </Example>
      <Example label="Medium" fullWidth>
        <RivuzeHorizontalSwiperSection
          {...workouts}
          size="medium"
          headerContent={<RivuzeCarouselTitle title="Completed" count={4} />}
        />
      </Example>
      <Example label="Small, without snapping" fullWidth>
        <RivuzeHorizontalSwiperSection
          {...workouts}
          size="small"
          headerContent={<RivuzeCarouselTitle title="Sessions" count={4} titleStyle="headline" />}
          firstItemContent={workouts.renderItemContent({ name: 'Add one' })}
          renderBottomText={({ time }) => time}
          enableSnap={false}
          enableMomentum
        />
      </Example>
    </Section>
  );
}

export default function Lists() {
  // Figures arrive as finished text: one hour and five minutes is the pair "1" h and "05" min, so
  // the zero in front is put there by the caller. A missing temperature is "--" without a unit. In
  // the yearly totals the grand total of 48 is given separately and not summed from the rows,
  // which hold 31 runs.
  return (
    <>
      <Section title="Rows">
        <Example fullWidth>
          <SettingSection>
            <RivuzeListHeader title="Your band" />
            <RivuzeListItemToggle
              name="Sedentary reminder"
              description="After an hour without a step"
              value
            />
            <RivuzeListItemToggle
              name="Phone calls"
              description="Allow notifications in your phone settings"
              descriptionState="Error"
              onPressDescription={onPress}
              disabled
            />
            <RivuzeListItemToggle name="Refused after a second" beforeValueChange={refuseLate} />
            <RivuzeListItem name="Legal" onPress={onPress} />
            <RivuzeListItem
              name="The guest network on the second floor"
              description="Connected"
              rightButton={{ title: 'Forget', onPress }}
            />
            <RivuzeListItem name="Version" description="1.0.0" />
          </SettingSection>
        </Example>
      </Section>

      <Section title="Settings">
        <Example fullWidth>
          <SettingSection title="App settings">
            <SettingSectionItem
              name="Notifications"
              description="8 of 11 on"
              icon={IcoNotificationsSettings}
              onPress={onPress}
            />
            <SettingSectionItem
              name="Voice tone"
              icon={IcoToneSettings}
              isTagEnabled
              tagText="New"
              onPress={onPress}
            />
            <SettingSectionItem
              name="Share your heart rate with gym equipment"
              description="Off"
              icon={IcoBluetooth}
              onPress={onPress}
            />
            <SettingSectionItem
              name="Profile"
              icon={IcoProfileSettings}
              iconContainerStyle={IconContainerStyleEnum.MediumSizeWithoutBackground}
              tooltip="Your height and weight have moved here."
              onPress={onPress}
            />
          </SettingSection>
        </Example>
      </Section>

      <Section title="Figures">
        <Example fullWidth>
          <RivuzeBiometricList
            headerTitle="Sleep stages"
            itemProps={[
              {
                title: 'Deep',
                titleSuffix: 'total',
                biometricDataPairs: [
                  { value: '1', unit: 'h' },
                  { value: '05', unit: 'min' },
                ],
                secondBiometricDataPairs: [{ value: '15', unit: '%' }],
                onPress,
              },
              {
                title: 'Time until you first fell asleep',
                titleSuffix: 'avg',
                biometricDataPairs: [{ value: '24', unit: 'min' }],
                onPress,
              },
              { title: 'Temperature', biometricDataPairs: [{ value: '--' }] },
            ]}
          />
        </Example>
      </Section>

      <Swipers />

      <Section title="Education">
        <Example fullWidth>
          <Education />
        </Example>
      </Section>

      <Section title="Points">
        <RivuzeBulletPointList
          texts={['Keep it dry.', 'Wear it a finger above your wrist bone.']}
        />
        <RivuzeBulletPointList size="small" texts={['Small print comes in this size.']} />
        <BulletPointsWithIndices
          title="Restart your band"
          bulletPoints={['Put it on its charger.', 'Hold the button until the light turns white.']}
        />
      </Section>

      <Section title="Toggle card">
        <Example tinted fullWidth>
          <RivuzeNotificationToggleCard
            title="Bedtime"
            message="Get a reminder when it's time to wind down."
          />
        </Example>
      </Section>

      <Section title="Older lists">
        <Example fullWidth>
          <RivuzeHealthDataMetricList
            headerTitle="Today"
            metrics={[
              { id: 'steps', title: 'Steps', value: '6,482' },
              { id: 'calories', title: 'Calories', value: '' },
            ]}
          />
          <RivuzeHealthDataSessionList
            headerTitle="Sessions"
            sessions={[
              {
                id: 'run',
                onPress,
                sessionName: 'Run',
                sessionTimestamp: '7:30',
                sessionDuration: '32 min',
              },
              { id: 'swim', onPress, sessionName: 'Swim', sessionTimestamp: '17:45' },
            ]}
          />
          <RivuzeHealthDataSessionAggregateList
            headerTitle="This year"
            grandTotal={{ id: 'all', onPress, sessionCount: 48 }}
            sessionTotals={[
              {
                id: 'run',
                onPress,
                sessionName: 'Runs',
                sessionCount: 31,
                sessionTimeTotal: '17 h',
              },
            ]}
          />
        </Example>
      </Section>
    </>
  );
}

/**
 * The font token is spread first, so the height and padding set here win if the token ever brings
 * its own.
 */
const styles = StyleSheet.create({
  card: { ...rivuzeFontsV2.h5, minHeight: 88, padding: rivuzeSpacing.insideGutter },
});
