import { fireEvent, screen } from '@testing-library/react';
import { Pressable, Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';

import { usePageHandle } from '#core/navigation';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { VbcProfileLoader } from './VbcProfileLoader';

function Editor() {
  const { goBack } = usePageHandle();
  return (
    <Pressable role="button" onPress={goBack}>
      <Text>Done</Text>
    </Pressable>
  );
}

function Result() {
  const { navigate } = usePageHandle();
  return (
    <VbcProfileLoader pageTitle="Body fat">
      {({ gender }) => (
        <Pressable role="button" onPress={() => navigate('SettingsHelpPage')}>
          <Text>{`You are ${gender}`}</Text>
        </Pressable>
      )}
    </VbcProfileLoader>
  );
}

const pages = { Result: { screen: Result }, SettingsHelpPage: { screen: Editor } };

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('without a connection the page says so, can be left, and loads when asked again', async () => {
  simulatedPhone.network.goOffline();
  await renderPages(pages, 'Result', {}, { beneath: ['Feed'] });
  expect(await screen.findByText("You're offline")).toBeDefined();
  expect(screen.getByTestId('back-button')).toBeDefined();

  simulatedPhone.network.goOnline();
  fireEvent.click(screen.getByText('Try again'));
  expect(await screen.findByText('You are Female')).toBeDefined();
});

test('a profile that was edited on another page is loaded again', async () => {
  await renderPages(pages, 'Result');
  fireEvent.click(await screen.findByText('You are Female'));
  simulatedHealthData.setProfile('person-maya', { sex: 'Male' });
  fireEvent.click(await screen.findByText('Done'));
  expect(await screen.findByText('You are Male')).toBeDefined();
});
