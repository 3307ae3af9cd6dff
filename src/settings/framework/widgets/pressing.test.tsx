import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import {
  BannerWidget,
  BottomSheetContentWidget,
  ChainingBehavior,
  ConstantValueBehavior,
  CustomCallbackBehavior,
  navigateBehavior,
  NavigationWidget,
  NavigationWidgetV2,
  registerSettingsWidgets,
  switchesOf,
  type WidgetRecord,
} from '..';
import { localSlot, press, settle } from '../framework.fixtures';

const { inAppBrowser, links, log } = simulatedPhone;

async function openPageWith(...widgets: WidgetRecord[]) {
  const pages = { Settings: { screen: () => localSlot(widgets) } };
  const view = await renderPages(pages, 'Settings', undefined, {
    otherPages: ['BandGuide', 'RivuzeWebView'],
  });
  await settle();
  return view;
}

function sheetOpenedByBanner(key: string, bodyType = 'text') {
  return BottomSheetContentWidget.withHelperBehavior(key, (visibility) => {
    const { visible, show, hide } = switchesOf(visibility);
    return {
      bottomSheetPayload: {
        visible,
        headline: `About ${key}`,
        children: { type: bodyType, text: 'Check its cable.' },
        ctaButtonText: 'Done',
        ctaButtonOnPress: hide,
        linkButtonText: 'Guide',
        linkButtonOnPress: ChainingBehavior.createPayload('asyncSeq')
          .then(hide)
          .then(navigateBehavior('BandGuide', { deviceName: 'rossel' }))
          .final(),
        onCloseTouch: hide,
      },
      consumerWidgets: [
        BannerWidget.createPlacement({ key: `${key}-banner`, bodyText: key, onBannerPress: show }),
      ],
    };
  });
}

beforeEach(() => registerSettingsWidgets());

const article = `${simulatedSettings.customerHelpUrl}?nodeId=1`;
const lookalike = `https://elsewhere.simulated.test/?${article}`;

test.each([
  ['BandGuide', { name: 'BandGuide', params: {} }, null],
  [article, { name: 'RivuzeWebView', params: { title: 'Help', uri: article } }, null],
  [lookalike, { name: 'Settings' }, lookalike],
  ['http://elsewhere.simulated.test/', { name: 'Settings' }, null],
])('a row leads to %s', async (navigateTo, page, browser) => {
  const row = NavigationWidget.createPlacement({ key: 'k', name: 'Help', navigateTo });
  const { pageInFront } = await openPageWith(row);

  await press('Help');

  expect(pageInFront()).toMatchObject(page);
  expect(inAppBrowser.url()).toBe(browser);
});

test('a row has its name for a test id, and a tag and an icon only where it names one', async () => {
  const row = (name: string, more: object) =>
    NavigationWidget.createPlacement({ key: name, name, navigateTo: 'BandGuide', ...more });
  await openPageWith(
    row('Plain', { tagText: '', iconName: 'toString' }),
    row('Alarms', { tagText: 'New', iconName: 'AlarmsSettings', testID: 'alarms' }),
  );

  const [plain, alarms] = [screen.getByTestId('Plain'), screen.getByTestId('alarms')];
  expect([plain.textContent, alarms.textContent]).toEqual(['Plain', 'AlarmsNew']);
  // The row's arrow counts as a picture too.
  expect([plain, alarms].map((one) => one.querySelectorAll('svg').length)).toEqual([1, 2]);
});

test("a row hands its address to the phone, and a refusal isn't left unhandled", async () => {
  const row = (url: string) =>
    NavigationWidgetV2.createPlacement({
      key: url,
      name: url,
      onPress: CustomCallbackBehavior.createPayload('RivuzeSettingsShell', 'openURL').take(
        ConstantValueBehavior.createPayload.tuple(url),
      ),
    });
  await openPageWith(row('sayra:profile'), row('tel:1'));

  await press('sayra:profile');
  await press('tel:1');

  expect(links.opened()).toEqual(['tel:1']);
  expect(log.messages({ tag: 'SettingsManager' })).toEqual([expect.stringContaining('failed')]);
});

test('a banner opens its own sheet, whose link closes it and goes on', async () => {
  const { pageInFront } = await openPageWith(
    ...sheetOpenedByBanner('Offline'),
    ...sheetOpenedByBanner('Battery', 'picture'),
  );
  const sheets = () => screen.queryAllByText(/^About/).map((one) => one.textContent);
  expect(sheets()).toEqual([]);

  await press('Battery');
  expect(sheets()).toEqual(['About Battery']);
  expect(screen.queryByText('Check its cable.')).toBeNull();
  await press('Done');
  await waitFor(() => expect(sheets()).toEqual([]));

  await press('Offline');
  screen.getByText('Check its cable.');
  await press('Guide');
  await waitFor(() => expect(sheets()).toEqual([]));
  expect(pageInFront()).toEqual({ name: 'BandGuide', params: { deviceName: 'rossel' } });
});

test("a sheet that nothing opens isn't placed", () => {
  const records = BottomSheetContentWidget.withHelperBehavior('k', (visibility) => {
    const { visible, hide } = switchesOf(visibility);
    return {
      bottomSheetPayload: { visible, headline: '', ctaButtonText: '', ctaButtonOnPress: hide },
      consumerWidgets: [],
    };
  });
  expect(records).toEqual([]);
});
