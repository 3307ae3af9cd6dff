/*
 * Checks that payloads become instances of the declared classes and turn back into the same text.
 * Small helpers build plain objects in the service's format, and `decode` sends them through real
 * JSON text, so the deserializer never sees the objects themselves. The cases cover decoding, with
 * what is dropped and what fails, then encoding, then the shared members of enumerations. The last
 * test walks through all namespaces and compares the name and version of each class with its
 * export. Everything is imported from the index, as the classes must be registered before anything
 * can be decoded.
 */
import { describe, expect, expectTypeOf, test } from 'vitest';

import * as schema from './index';

const { Activity, Core, Discover, Homepage, RivuzeCapabilities, Sleep, Test } = schema;
const { Struct, Widget, WidgetNamespaceVersion, ZPXDecodeError, ZPXDeserializer } = schema;

/** Creates a record as the service sends it: `sent('Core.Duration.8', { value: 30 })`. */
function sent(identifier: string, fields: object = {}) {
  // "Core.Duration.8" gives the namespace "Core", the name "Duration" and the number 8. The
  // version must become a number, since a version sent as text is refused.
  const [namespace, name, version] = identifier.split('.');
  return { namespace, name, version: Number(version), ...fields };
}

/**
 * `intValue` is unknown so that the failing cases can pass a text such as '1'.
 */
function member(identifier: string, stringValue: string, intValue: unknown) {
  return sent(identifier, { stringValue, intValue });
}

/**
 * Encodes first, so it also takes instances of the classes and serves for the way there and back.
 */
const decode = (json: unknown) => ZPXDeserializer.deserializeJson(JSON.stringify(json));

/**
 * The keys stand in the declared order, because the encoding test compares its result with the
 * text of this object. The parts have versions of their own: a card of version 5 holds an action
 * of version 2.
 */
const whatsNew = sent('Homepage.FeedWhatsNewCard.5', {
  header: 'Meal plans are here',
  imageUrl: 'https://media.example/meals.jpg',
  imageAspectRatio: 1.5,
  key: 'meals',
  navigateAction: sent('Core.NavigateToPageAction.2', {
    text: 'Have a look',
    navigateToPage: member('Core.NavigateCTATarget.3', 'MealPlanPage', 1),
    navigateOptions: { week: 24, filter: { type: 'Vegan' } },
  }),
  behaviors: [member('Homepage.DismissOnImpressionType.3', 'feedManaged', 0)],
  priority: member('Homepage.Priority.3', 'high', 1),
  cacheableTrait: sent('Core.CacheableTrait.4', {
    cachingStrategy: sent('Core.TtlCachingStrategy.4', {
      ttlMinutes: 60,
      maxStaleValidityMinutes: null,
    }),
  }),
  identifiableTrait: sent('Core.IdentifiableTrait.4', { widgetId: 'meals-1' }),
  slotLayoutMetadataTrait: sent('Homepage.SlotLayoutMetadataTrait.5', {
    level: member('Homepage.SlotLayoutLevel.5', 'high', 2),
    priority: member('Homepage.Priority.3', 'low', 3),
  }),
  analyticsDataTrait: sent('Core.AnalyticsDataTrait.7', { isTopLevelImpressionDisabled: true }),
});

describe('decoding', () => {
  test('a widget becomes instances of the classes that it and its parts name', () => {
    const card = decode(whatsNew);
    // A plain throw narrows the type for the lines below, which an `expect` wouldn't do.
    if (!(card instanceof Homepage.FeedWhatsNewCardV5)) throw new Error('Another class');

    expect(card).toBeInstanceOf(Homepage.FeedWhatsNewCard);
    expect(card).toBeInstanceOf(Widget);
    // `toBe` compares identity: the member is the shared constant, not an equal copy.
    expect(card.priority).toBe(Homepage.PriorityV3.HIGH);
    expect(card.behaviors?.[0]).toBe(Homepage.DismissOnImpressionTypeV3.FEED_MANAGED);
    expect(card.navigateAction).toBeInstanceOf(Core.NavigateToPageActionV2);
    expect(card.navigateAction?.navigateToPage).toBe(Core.NavigateCTATargetV3.MEAL_PLAN_PAGE);
    // The options become a Map, hence `get`, but an object within them stays a plain object.
    expect(card.navigateAction?.navigateOptions.get('filter')).toEqual({ type: 'Vegan' });
    expect(card.cacheableTrait?.cachingStrategy?.ttlMinutes).toBe(60);
    expect(card.slotLayoutMetadataTrait?.level?.getIntValue()).toBe(2);
    expect(card.slotLayoutMetadataTrait?.priority).not.toBeInstanceOf(Struct);

    // Checked by the type checker alone; at run time these two expectations do nothing. A text may
    // be null or absent, and a member's string keeps its exact union.
    expectTypeOf(card.header).toEqualTypeOf<string | null | undefined>();
    expectTypeOf(card.priority?.getStringValue()).toEqualTypeOf<
      'critical' | 'high' | 'medium' | 'low' | undefined
    >();
  });

  test('two versions with the same fields are two classes', () => {
    // No fields are needed to pick the class; the identifier is enough.
    const card = decode(sent('Homepage.FeedWhatsNewCard.2'));

    expect(card).toBeInstanceOf(Homepage.FeedWhatsNewCardV2);
    expect(card).not.toBeInstanceOf(Homepage.FeedWhatsNewCardV1);
  });

  test('what is absent has no value, texts stay texts, and keys of other versions are dropped', () => {
    const card = sent('Discover.ContentCard.3', { subTitle: ['20 min', 'Yoga'], badge: null });
    const carousel = decode(
      sent('Discover.ContentCarousel.3', { cards: [card], rightHeaderNavigationAction: {} }),
    );

    // `toStrictEqual` also compares classes and keys that are undefined. So the null badge must
    // leave the same card as no badge at all, and the navigation action must leave no trace on a
    // carousel of version 3.
    expect(carousel).toStrictEqual(
      new Discover.ContentCarouselV3({
        cards: [new Discover.ContentCardV3({ subTitle: ['20 min', 'Yoga'] })],
      }),
    );
  });

  test('values of an unexpected kind are taken as they come', () => {
    const duration = sent('Discover.DiscoverDuration.1', { value: 'ten' });

    // The goal is declared as a text, yet the number 7 stays a number. Kinds of plain values
    // aren't enforced, so code that uses them can't rely on the declared type alone.
    expect(decode(sent('Sleep.GoalDisplay.1', { duration, goal: 7 }))).toMatchObject({
      duration: expect.any(Discover.DiscoverDurationV1),
      goal: 7,
    });
  });

  test('what is new here costs its own field or place, and stays where the service decides what it is', () => {
    // No record has this name, but every plain object inherits a property called "constructor". A
    // careless lookup could find that instead of nothing.
    const riddle = sent('Core.constructor.1', { isSaved: true });
    const card = sent('Discover.ContentCard.3', {
      title: 'Yoga',
      bookmarkMetadata: riddle,
      duration: riddle,
      badge: {},
      subTitle: 'none',
    });

    // The unknown record disappears from the list, so the card moves from place 1 to place 0. On
    // the card, the unknown duration, the empty badge and the subtitle that isn't a list are lost,
    // while the title stays. The bookmark metadata keeps the same unknown record, as that field is
    // open.
    expect(decode(sent('Discover.ContentCarousel.3', { cards: [riddle, card] }))).toStrictEqual(
      new Discover.ContentCarouselV3({
        cards: [new Discover.ContentCardV3({ title: 'Yoga', bookmarkMetadata: riddle })],
      }),
    );
  });

  test('a key "__proto__" of a map stays a plain entry, there and back', () => {
    const action = sent('Core.NavigateToPageAction.3', { navigateOptions: { key: { a: 1 } } });
    // The key is put into the text, because `__proto__` in an object literal would set the
    // prototype instead of adding an entry. `replace` with a string changes just the first match,
    // which is the key of the option.
    const text = JSON.stringify(action).replace('"key"', '"__proto__"');

    expect(JSON.stringify(ZPXDeserializer.deserializeJson(text))).toBe(text);
  });

  test('`fromJson` answers the record that the text names', () => {
    // The class on which `fromJson` is called doesn't restrict the result: a call on the sleep
    // goal returns a card of Homepage. Callers have to check what they get.
    expect(Sleep.GoalDisplayV1.fromJson(JSON.stringify(whatsNew))).toBeInstanceOf(
      Homepage.FeedWhatsNewCardV5,
    );
  });

  // Valid by itself, so that the last case below fails because of the entry after it.
  const steps = member('Activity.PostWorkoutSummaryBiometric.2', 'Steps', 2);

  // Each row pairs a part of the message with a payload. An unknown version fails here because
  // it's the payload itself and not a part of one. Members fail if string and integer disagree:
  // "None" is 4 in `BadgeV1`, so 3 is refused, and "RPE" is 4, so 0 is. One such member deep in a
  // list is enough to lose the whole widget.
  test.each([
    ['The payload is not a JSON object', null],
    ['The payload is not a JSON object', [whatsNew]],
    ['A record lacks its namespace, name or version', { ...whatsNew, version: '5' }],
    ['Unknown record Homepage.FeedWhatsNewCardV6', { ...whatsNew, version: 6 }],
    ['InsightsTipWidgetV3.engagementMetadata is not a map', sent('Insights.InsightsTipWidget.3')],
    ['properties is not a map', sent('Core.ComponentReference.1', { properties: ['a'] })],
    ['Bad PriorityV3 {"namespace":"Homepage"', member('Homepage.Priority.3', 'high', 2)],
    ['Bad PriorityV3 ', member('Homepage.Priority.3', 'high', '1')],
    ['Bad BadgeV1 ', member('Discover.Badge.1', 'None', 3)],
    ['Bad RivuzeReleasesV13 ', member('RivuzeCapabilities.RivuzeReleases.13', 'Sprint22_2022', 13)],
    [
      'Bad PostWorkoutSummaryBiometricV2 ',
      sent('Activity.PostWorkoutSummaryBiometricsWidget.2', {
        biometrics: [steps, { ...steps, stringValue: 'RPE', intValue: 0 }],
      }),
    ],
  ])('fails as a whole with "%s"', (message, json) => {
    // Decodes twice, as one `toThrow` checks either the class or the message. A text matches if
    // the message contains it.
    expect(() => decode(json)).toThrow(ZPXDecodeError);
    expect(() => decode(json)).toThrow(message);
  });

  test('text that is no JSON fails with the same error', () => {
    // Callers need to catch one class only, whether the text can't be parsed or its content can't
    // be decoded.
    expect(() => ZPXDeserializer.deserializeJson('{')).toThrow(ZPXDecodeError);
  });
});

describe('encoding', () => {
  test('gives the text back, in the declared order, however the keys came', () => {
    // Reverses the keys of the card, but not those within its parts, and adds a key that no class
    // declares. The result must have neither the new order nor the extra key.
    const shuffled = Object.fromEntries(Object.entries({ ...whatsNew, extra: 1 }).toReversed());

    expect(JSON.stringify(decode(shuffled))).toBe(JSON.stringify(whatsNew));
  });

  test('a trait answers its own field with itself, and is encoded without it', () => {
    const trait = new Core.IdentifiableTraitV4({ widgetId: 'meals-1' });

    // Code can thus read `identifiableTrait` from a widget and from the trait alike. The encoded
    // text must leave the field out, since a trait that contained itself could never be written in
    // full.
    expect(trait.identifiableTrait).toBe(trait);
    expect(JSON.stringify(trait)).toBe(
      '{"namespace":"Core","name":"IdentifiableTrait","version":4,"widgetId":"meals-1"}',
    );
  });

  test('custom metadata is known by its base after the way there and back', () => {
    // `decode` turns the instance into text first, so the base has to come from the class that is
    // looked up and not from the object passed in.
    expect(decode(new Test.TestCustomMetadataV1({ testProp: 1 }))).toBeInstanceOf(
      Core.CustomMetadata,
    );
  });
});

describe('enumerations', () => {
  // Constants are named after their strings, with an underscore before each inner capital:
  // "CheckInWorkout" is `CHECK_IN_WORKOUT`, and so "RPE" is `R_P_E`. Integers belong to one
  // enumeration and version: "Minute" is 1 in Core and 0 in Discover.
  test.each([
    [Activity.PostWorkoutSummaryBiometricV2.R_P_E, 'RPE', 4],
    [Activity.PostWorkoutSummaryHeroSecondaryBiometricV2.TOTAL_CALORIES, 'TotalCalories', 1],
    [Core.DurationUnitV8.MINUTE, 'Minute', 1],
    [Discover.DurationUnitV1.MINUTE, 'Minute', 0],
    [Discover.ContentTypeV6.CHECK_IN_WORKOUT, 'CheckInWorkout', 6],
    [Discover.BadgeV1.NONE, 'None', 4],
    [RivuzeCapabilities.RivuzeReleasesV14.SPRINT22_2022, 'Sprint22_2022', 13],
  ])('member %# is one shared instance', (constant, stringValue, intValue) => {
    expect([constant.getStringValue(), constant.getIntValue()]).toEqual([stringValue, intValue]);
    // The way through text ends at the same object, which is why members can be compared with
    // `===`.
    expect(decode(constant)).toBe(constant);
  });

  test('members are looked up by their values, in their own version', () => {
    const { RivuzeReleasesV1, RivuzeReleasesV3 } = RivuzeCapabilities;

    expect(Discover.BadgeV1.fromIntValue(4)).toBe(Discover.BadgeV1.NONE);
    expect(RivuzeReleasesV3.fromStringValue('Sprint09_2022')).toBe(RivuzeReleasesV3.SPRINT09_2022);
    // The versions don't share members, so a constant of one isn't accepted as an instance of the
    // other.
    expect(RivuzeReleasesV3.SPRINT09_2022).not.toBeInstanceOf(RivuzeReleasesV1);
    // A failed lookup throws and doesn't return undefined, for integers and strings alike.
    expect(() => RivuzeReleasesV3.fromIntValue(3)).toThrow('Invalid int value 3');
    expect(() => RivuzeReleasesV3.fromStringValue('Later')).toThrow('Invalid string value Later');
  });
});

test.each(Object.entries(WidgetNamespaceVersion))(
  'each class of %s stands under its own name, at a version up to %i',
  (namespace, revision) => {
    // The namespace is a plain string here, so `Reflect.get` reads the export without a type for
    // each key.
    const classes = Object.entries<{ identifier?: schema.RecordIdentifier }>(
      Reflect.get(schema, namespace),
    );
    // Families are exported next to their versions but have no identifier, so they are skipped.
    const versions = classes.flatMap(([className, { identifier }]) =>
      identifier ? [{ className, ...identifier }] : [],
    );

    // Without this, a namespace in which no class was found would pass, as the loop would have
    // nothing to check.
    expect(versions).not.toEqual([]);
    for (const declared of versions) {
      // A class with the name "FeedWhatsNewCard" and version 5 must be exported as
      // `FeedWhatsNewCardV5`. This catches a version or family that was copied and not adapted.
      expect(declared.className).toBe(`${declared.name}V${declared.version}`);
      expect(declared.namespace).toBe(namespace);
      // A new class above the listed revision fails here until `WidgetNamespaceVersion` is raised
      // too.
      expect(declared.version).toBeLessThanOrEqual(revision);
    }
  },
);
