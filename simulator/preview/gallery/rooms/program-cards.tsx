/*
 * Shows the cards, carousels and smaller pieces of the programs screens. Most of it draws from
 * sample cards built by one helper, while the related-labs widget gets just a list of domains and
 * loads from the catalog. The store is prepared during the first render, before the provider and
 * the components under it are rendered.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { dispatch, initializeStatumFromManifests, RivuzeStoreProvider } from '#core/store';
import { myLabsManifest } from '#manifest/programs';
import type { ContentCardData } from '#programs/base';
import {
  ContentCard,
  ContentCardSkeleton,
  CustomCarousel,
  DenseContentCard,
  DenseContentCardSkeleton,
  DomainIcon,
  ExperimentMetadataLabel,
  ImpactFilterList,
  NumberWithSticker,
  RelatedLabsWidget,
  Tag,
} from '#programs/cards';
import { SessionResultsScoreRating } from '#programs/session-rating';
import { mediaAddresses } from '#simulator/cloud';

import { Example, Row, Section } from '../parts';

/**
 * Fills in a complete workout card and lets the caller replace fields. The spread comes last, so a
 * given field wins, even one given as undefined. Replacement is whole: a new duration or subTitle
 * isn't merged with the default.
 */
const card = (more: Partial<ContentCardData>): ContentCardData => ({
  contentId: 'workout',
  revisionId: '3',
  contentType: 'WORKOUT',
  domainId: 'ACTIVITY',
  title: 'Disco for beginners',
  subTitle: ['Beginner', 'Dance'],
  duration: { value: 25, unit: 'MINUTE', description: '25 minutes' },
  imageSrc: mediaAddresses.picture('disco'),
  imageFooter: 'Studio Lena',
  provider: 'Studio Lena',
  ...more,
});

/**
 * Chosen for their extremes: a plain card, one with a long title, and one with three subtitles, an
 * empty duration description and no picture, as its undefined imageSrc overrides the default. The
 * contentId values are React keys and must differ. The second carousel uses toReversed, which
 * copies; reverse would turn this shared array around on every render.
 */
const CARDS = [
  card({}),
  card({
    contentId: 'program',
    contentType: 'PROGRAM',
    title: 'Take the stairs wherever there are some, for a whole week',
    subTitle: ['Auto tracked'],
    duration: { value: 4, unit: 'WEEK', description: '4 weeks' },
    imageSrc: mediaAddresses.picture('stairs'),
  }),
  card({
    contentId: 'recipe',
    contentType: 'RECIPE',
    title: 'Greek salad',
    subTitle: ['Vegetarian', 'Gluten free', 'Without any nuts at all'],
    duration: { value: 90, unit: 'MINUTE', description: '' },
    imageSrc: undefined,
  }),
];
/**
 * Spread into cards and carousels alike, so all of them name the same embedding page.
 */
const page = { embeddedPageName: 'Gallery' };

/**
 * The order matters: the manifest is registered with the store first, then its own action is
 * dispatched to clear the lab domain's state. Clearing on each mount keeps the state of an earlier
 * visit out of this one.
 */
function startStore(): void {
  initializeStatumFromManifests({ labDomain: myLabsManifest });
  dispatch(myLabsManifest.store.actionCreators.clearLabDomainState());
}

export default function ProgramCards() {
  // Used for its timing, not for a value: React calls the initializer during the first render and
  // skips it on later ones. An effect would run too late, after the children had already rendered
  // against the store.
  useState(startStore);

  return (
    <RivuzeStoreProvider>
      <Section title="Cards">
        {CARDS.map((cardData) => (
          <ContentCard key={cardData.contentId} cardData={cardData} {...page} />
        ))}
        <ContentCardSkeleton />
      </Section>
      <Section title="Row">
        <Example fullWidth>
          <CustomCarousel
            {...page}
            header="For you"
            title="Ten minutes are enough"
            subtitle="Workouts for beginners"
            cardsData={CARDS}
          />
          <CustomCarousel {...page} title="Others" cardsData={CARDS.toReversed()} />
        </Example>
      </Section>
      <Section title="From the catalog" note="An error unless somebody is signed in.">
        <Example fullWidth>
          <RelatedLabsWidget domains={['TONE', 'MINDFULNESS']} />
        </Example>
      </Section>
      <Section title="Dense cards">
        <Example fullWidth>
          <View>
            {CARDS.map((cardData) => (
              <DenseContentCard key={cardData.contentId} cardData={cardData} {...page} />
            ))}
            <DenseContentCardSkeleton />
          </View>
        </Example>
      </Section>
      <Section title="Pieces">
        <ExperimentMetadataLabel contentType="PROGRAM" leftMetadata="1 week" middleMetadata="New" />
        <Row>
          <Tag status="New" />
          <Tag status="Completed" />
          <Tag text="Yoga" onPress={() => {}} />
        </Row>
        <Row>
          <NumberWithSticker count={3} size={80} badgeColor="green" />
          <NumberWithSticker count={12} size={80} badgeColor="blue" />
          <DomainIcon domain="TONE" width={40} height={40} />
          <DomainIcon domain="FEATURED" width={40} height={40} />
        </Row>
        <Example fullWidth>
          <ImpactFilterList
            onFilterPress={() => {}}
            impactFilters={[
              { type: 'meta', value: 'ALL', text: 'ALL', selected: true },
              { type: 'Impact', value: 'sleep', text: 'sleep better', selected: false },
            ]}
          />
        </Example>
        <SessionResultsScoreRating contentId="workout" />
      </Section>
    </RivuzeStoreProvider>
  );
}
