import { act, screen } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { getStoredAccessory } from '#connectivity/accessory';
import { back, navigateByName } from '#core/navigation';
import { getChosenDeviceName } from '#onboarding/progress';
import { simulatedPhone } from '#simulator/phone';

import {
  isShown,
  openWorkflow,
  pass,
  PLATFORMS,
  preparePhone,
  press,
  see,
  until,
} from '../pairing.fixtures';

const {
  analytics,
  appState,
  band,
  bandWithScreen,
  bluetooth,
  harmexMonitor,
  metrics,
  network,
  steps,
  systemBack,
} = simulatedPhone;

const TROUBLE = 'Having trouble pairing?';

const counted = (metric: string) => metrics.values('OobePairing', metric);
const failures = () =>
  analytics.events('oobe_rossel_pair_failure').map(({ attributes }) => attributes.error);

describe.each(PLATFORMS)('on %s', (platform) => {
  beforeEach(() => preparePhone(platform));

  test('the one band near by is paired, and the firmware check begins', async () => {
    const { expectPairedWith, onComplete } = await openWorkflow();
    await see('Paired');
    expect(onComplete).not.toHaveBeenCalled();
    band.report('LinkEvent', 'Linked');
    await expectPairedWith();

    expect(harmexMonitor.states('DeviceSetup').slice(0, 3)).toEqual([
      'Initializing',
      'Active',
      'UserConfiguring',
    ]);
    expect(['SuccessRate', 'PostLink.Success', 'PostLink.StorageFailed'].map(counted)).toEqual([
      [1],
      [1],
      [0],
    ]);
    expect(analytics.events('oobe_ota_manager_start_post_pairing')).toHaveLength(1);
  });

  test('the band with a screen waits for its confirmation, and becomes the chosen device', async () => {
    band.leaveReach();
    bandWithScreen.enterReach();
    bluetooth.choice.answerAutomatically(bandWithScreen.accessory);
    const { expectPairedWith } = await openWorkflow();

    await see('Confirm on your band');
    bandWithScreen.decline();
    await see(/wasn't confirmed/);
    await press('Try again');

    await see('Confirm on your band');
    await pass(40_000);
    bandWithScreen.confirm();
    await expectPairedWith(bandWithScreen.accessory);
    expect(await getChosenDeviceName()).toBe('qzv');
  });

  const mishaps: [string, () => unknown, RegExp, () => unknown][] = [
    ['no band is near', band.leaveReach, /couldn't find/, band.enterReach],
    ['the bond is refused', () => band.refuse('bondAccessory', 1), /didn't pair/, () => {}],
    ['the keys fail', () => band.refuse('HasKeys', 1), /lost the connection/, () => {}],
    [
      'the keys never come',
      () => band.silence('HasKeys'),
      /lost the connection/,
      () => band.recover('HasKeys'),
    ],
    ['the link fails twice', () => band.refuse('Linked', 2), /couldn't add/, () => {}],
    [
      'the link never answers',
      () => band.silence('Linked'),
      /couldn't add/,
      () => band.recover('Linked'),
    ],
    [
      "the band can't be stored",
      () => steps.refuse('KeyValueStore.setMany', 1),
      /couldn't save/,
      () => {},
    ],
  ];

  test.each(mishaps)(
    'when %s, a message leads to a new attempt',
    async (_, cause, message, mend) => {
      cause();
      const { expectPairedWith } = await openWorkflow();
      await see(message);
      expect(await getStoredAccessory()).toBeNull();

      mend();
      await press('Try again');
      await expectPairedWith();
    },
  );

  test('a band that is carried away after bonding is paired when it is back', async () => {
    const { expectPairedWith } = await openWorkflow();
    await until(() => band.state().isBonded);
    band.leaveReach();
    await see(/lost the connection/);
    expect(counted('SessionFailed.CannotConnectViewShown')).toEqual([1]);

    band.enterReach();
    await press('Try again');
    await expectPairedWith();
  });

  test('a link that fails once is tried again without a question', async () => {
    band.refuse('Linked', 1);
    const { expectPairedWith } = await openWorkflow();
    await see('Trying once more');
    await expectPairedWith();
    expect(failures()).toEqual(['LinkFailed']);
  });

  test('a session that fails with its keys is bonded again', async () => {
    band.silence('Linked');
    const { expectPairedWith } = await openWorkflow();
    await see('Registering it');
    band.recover('Linked');
    band.report('SessionEvent', 'Released');
    band.report('SessionEvent', 'Released');
    await expectPairedWith();
    expect(counted('SessionRecovery')).toEqual([1]);
  });

  test("a slow bond outlasts the scan's time", async () => {
    band.delay('bondAccessory', 35_000);
    const { expectPairedWith } = await openWorkflow();
    await expectPairedWith();
    expect(analytics.events('oobe_rossel_pair_scan_timeout')).toEqual([]);
  });

  test.each([
    ['in the background', () => appState.set('background'), () => appState.set('active')],
    ['under another page', () => navigateByName('RivuzeWebView'), back],
  ])(
    '%s nothing scans or fails, and afterwards the scan begins anew',
    async (_, leave, comeBack) => {
      band.leaveReach();
      const { expectPairedWith } = await openWorkflow();
      await until(bluetooth.isScanning);

      act(leave);
      await pass(35_000);
      expect([bluetooth.isScanning(), isShown(TROUBLE)]).toEqual([false, false]);

      band.enterReach();
      act(comeBack);
      await expectPairedWith();
    },
  );

  test('a link that failed offline is made on the return from the settings, and not taken as made', async () => {
    const { expectPairedWith, onComplete } = await openWorkflow();
    await until(bluetooth.isScanning);
    network.goOffline();
    await see(/couldn't add/);

    const visitSettings = async (change: () => void) => {
      act(() => appState.set('background'));
      change();
      act(() => appState.set('active'));
      await pass(3000);
    };
    await visitSettings(() => {});
    expect(onComplete).not.toHaveBeenCalled();
    await visitSettings(network.goOnline);
    await expectPairedWith();
  });

  test('the help page is opened and left while the band links, and the band is found again', async () => {
    band.delay('Linked', 3000);
    const { expectPairedWith, pageInFront } = await openWorkflow();
    await see('Registering it');
    await press('Get help');
    await press('More help');
    await press('No');
    await press('View support FAQ');
    await pass(5000);
    expect([pageInFront().name, isShown('Continue set-up')]).toEqual(['RivuzeWebView', false]);

    act(back);
    await press('Continue set-up');
    await expectPairedWith();
  });

  test("a linked band that doesn't answer is let go of, and the next attempt opens with the reset", async () => {
    band.refuse('getFirmwareInformation');
    const first = await openWorkflow();
    await see(/needs a reset/);
    expect([await getStoredAccessory(), band.isPaired()]).toEqual([null, false]);
    expect(failures()).toEqual(['FirmwareVersionInfoExchangeFailed']);

    band.recover('getFirmwareInformation');
    await press('Try again');
    await see(/Reset your band/);
    first.unmount();

    const second = await openWorkflow();
    await see(/Reset your band/);
    await press('Continue set-up');
    await second.expectPairedWith();
    second.unmount();

    await openWorkflow();
    await until(bluetooth.isScanning);
  });
});

describe('on Android', () => {
  beforeEach(() => preparePhone('android'));

  test('forty other bands make a list that waits for a tap, and answers it at once', async () => {
    bluetooth.setOtherBands(40);
    const { expectPairedWith, pageInFront } = await openWorkflow();
    await see('Choose your band');
    await pass(5000);
    expect(screen.getAllByText(/^Orvel (Band|Vistel) \w{4}$/)).toHaveLength(41);

    await press(band.accessory.name);
    expect(isShown('Connecting')).toBe(true);
    act(systemBack.press);
    expect(pageInFront().name).toBe('Workflow');

    // Other bands' reports and unknown values are ignored.
    bandWithScreen.report('SessionEvent', 'Failed');
    band.report('LinkEvent', 'Entangled');
    await expectPairedWith();
    expect([failures(), counted('UnexpectedLinkEvent')]).toEqual([[], [1]]);
  });

  test("a band that turns up after the phone's own scan has ended is still found", async () => {
    band.leaveReach();
    const { expectPairedWith } = await openWorkflow();
    await pass(15_000);
    band.enterReach();
    await expectPairedWith();
  });

  test('the third "try again" opens the wizard', async () => {
    band.refuse('bondAccessory');
    await openWorkflow();
    for (let tries = 0; tries < 3; tries += 1) {
      await until(() => failures().length > tries);
      expect(isShown('Pairing help')).toBe(false);
      await press('Try again');
    }
    await see('Is the light on?');
  });

  test('leaving the page ends its scan', async () => {
    band.leaveReach();
    const { pageInFront } = await openWorkflow();
    await until(bluetooth.isScanning);
    act(back);
    await pass(500);
    expect([pageInFront().name, bluetooth.isScanning()]).toEqual(['DeviceSelection', false]);
    expect(counted('ClosedWithPairedBand')).toEqual([0]);
  });
});

describe('on iOS', () => {
  beforeEach(async () => {
    await preparePhone('ios');
    bluetooth.choice.answerAutomatically(null);
  });

  test("the system's choice waits for the person, and may be cancelled", async () => {
    bluetooth.setOtherBands(2);
    const { expectPairedWith } = await openWorkflow();
    await until(bluetooth.choice.isOpen);
    await pass(40_000);
    expect([isShown('Choose your band'), isShown(TROUBLE)]).toEqual([false, false]);

    bluetooth.choice.answer('cancel');
    await press('Try again');
    await until(bluetooth.choice.isOpen);
    bluetooth.choice.answer(band.accessory);
    await expectPairedWith();
  });

  test('a choice that the system closes in the background is no failure', async () => {
    await openWorkflow();
    await until(bluetooth.choice.isOpen);
    act(() => appState.set('background'));
    bluetooth.choice.answer('cancel');
    await pass(500);
    act(() => appState.set('active'));
    await until(bluetooth.choice.isOpen);
    expect(failures()).toEqual([]);
  });

  test('a search that something covers isn’t given up meanwhile', async () => {
    bluetooth.choice.answerAutomatically(band.accessory);
    band.leaveReach();
    const { expectPairedWith } = await openWorkflow();
    await pass(20_000);
    act(() => appState.set('inactive'));
    await pass(15_000);
    act(() => appState.set('active'));
    await pass(1000);
    expect(isShown(TROUBLE)).toBe(false);
    band.enterReach();
    await expectPairedWith();
  });

  test('a connection that was lost in the background is made again', async () => {
    bluetooth.choice.answerAutomatically(band.accessory);
    const { expectPairedWith } = await openWorkflow();
    await see('Registering it');
    act(() => appState.set('background'));
    band.dropConnection();
    await pass(1000);
    act(() => appState.set('active'));
    await expectPairedWith();
    expect(counted('IOSReconnect')).toEqual([1]);
  });
});
