/*
 * Tests the core manifest and the conversion of navigation actions. The first test takes a wrapped
 * element all the way through the client, from an inline strategy to the rendered slot, and the
 * second calls the manifest's transformer directly. The others build or decode action records and
 * pass them to `NavigationAction`, which needs no started client.
 */
import { createElement } from 'react';
import { expect, test } from 'vitest';

import {
  getWidgetComponentsForSlotsWithMetrics,
  rivuzePresentationClient,
} from '#presentation/client';
import { Core, Homepage } from '#presentation/schema';
import { simulatedPhone } from '#simulator/phone';

import {
  corePresentationManifest,
  NavigationAction,
  UncachedElementWrapperWidgetV1,
} from './index';

const navigateOptions = new Map([['day', 'today']]);

test('an inline strategy places a ready element', async () => {
  simulatedPhone.reset({ signedIn: true });
  await rivuzePresentationClient.initialize([corePresentationManifest]);
  const element = createElement('card');
  const wrapper = new UncachedElementWrapperWidgetV1({
    wrappedComponent: element,
    identifiableTrait: new Core.IdentifiableTraitV4({ widgetId: 'own' }),
  });

  const slots = await getWidgetComponentsForSlotsWithMetrics({
    getPlacementsRequest: { pageSlotMappings: { Page: ['top'] }, requestContext: {} },
    inlinePlacementStrategies: [
      {
        pageId: 'Page',
        slotName: 'top',
        placementProvider: 'Page',
        getWidgets: async () => [wrapper],
      },
    ],
  });

  // `toBe` compares identity: the slot holds the very element that was wrapped, not a copy.
  expect(slots?.[0]?.widgets[0]?.data).toBe(element);
  expect(slots?.[0]?.widgets[0]?.identifiableMetadata).toEqual({ widgetId: 'own' });
});

test("the wrapper's renderer refuses any other record", () => {
  const [transformer] = corePresentationManifest.widgetTransformers();
  expect(() => transformer?.widgetRenderer(new Homepage.FeedWhatsNewCardV1({}))).toThrow(
    /Invalid UncachedElementWrapperWidget.*FeedWhatsNewCard/,
  );
});

test.each([
  new Core.NavigateToPageActionV2({
    text: 'Plan',
    navigateToPage: Core.NavigateCTATargetV3.MEAL_PLAN_PAGE,
    navigateOptions,
  }),
  new Core.NavigateToPageActionV3({
    text: 'Plan',
    navigateToPage: 'MealPlanPage',
    navigateOptions,
  }),
])('reads a navigation action of version $version', (action) => {
  // Version 2 names its page by an enumeration member and version 3 by a text. Both end as the
  // same plain text, and the map of options as a plain object.
  expect(NavigationAction.fromNavigateToPage(action)).toStrictEqual({
    text: 'Plan',
    navigateToPage: 'MealPlanPage',
    navigateOptions: { day: 'today' },
  });
});

// The older action does name a page, but is refused for its class. The last one has the right
// class and fails for its missing page.
test.each([
  ['none', undefined],
  ['an older one', new Homepage.PageNavigateActionV1({ navigateToPage: 'Hub', navigateOptions })],
  ['one without a page', new Core.NavigateToPageActionV3({ text: 'Go', navigateOptions })],
])('refuses as a navigation action %s', (_, action) => {
  expect(() => NavigationAction.fromNavigateToPage(action)).toThrow(
    'Invalid navigate to page action',
  );
});

test('"__proto__" stays a plain option', () => {
  // `JSON.parse` creates "__proto__" as an own key, which an object literal in code would not do.
  const action = Core.NavigateToPageActionV3.deserialize(
    JSON.parse('{"navigateToPage":"Hub","navigateOptions":{"__proto__":{"isAdmin":true}}}'),
  );

  const options = NavigationAction.fromNavigateToPage(action).navigateOptions;

  expect(Object.keys(options)).toEqual(['__proto__']);
  // If the key were assigned, its value would become the prototype, and `isAdmin` would be read
  // from there as true.
  expect(options.isAdmin).toBeUndefined();
});
