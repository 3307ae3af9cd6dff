import { fireEvent, render, renderHook, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import type { RHostedAsset } from '#camera-workouts/slice';
import { AiwLogger, AssetType } from '#camera-workouts/vocabulary';
import { simulatedPhone } from '#simulator/phone';

import { BackgroundImage } from './BackgroundImage';
import { CloseButton } from './CloseButton';
import { FullPageSpinner } from './FullPageSpinner';
import { noteReports } from './noteReports.fixtures';
import { SideModal } from './SideModal';
import { SideView } from './SideView';
import { useAssetUri } from './useAssetUri';

const HOST = 'https://media.test';

const asset = (assetId: string, fields: Partial<RHostedAsset> = {}): RHostedAsset => ({
  assetId,
  hostedUri: null,
  localUri: null,
  shouldBeCached: false,
  ...fields,
});

const follow = (first?: RHostedAsset) =>
  renderHook((next) => useAssetUri(next, AssetType.VIDEO, AiwLogger), { initialProps: first });

test('a clip that plays from its host goes on when its download has ended, and the next one is local', () => {
  const hostedUri = `${HOST}/a.mp4?token=x`;
  const { result, rerender } = follow(asset('a', { hostedUri }));
  expect(result.current).toMatchObject({ uri: hostedUri, isLocal: false });

  rerender(asset('a', { hostedUri, localUri: '/clips/a.mp4' }));
  expect(result.current).toMatchObject({ uri: hostedUri, isLocal: false });

  rerender(asset('b', { hostedUri, localUri: '/clips/b.mp4' }));
  expect(result.current).toMatchObject({ uri: '/clips/b.mp4', isLocal: true });

  rerender(undefined);
  expect(result.current.uri).toBe('/clips/b.mp4');
});

test.each([
  ['android', 'file:///pictures/a.jpg'],
  ['ios', '/pictures/a.jpg'],
] as const)('on %s a stored picture is read at %s', (platform, uri) => {
  simulatedPhone.platform.set(platform);
  const stored = asset('a', { localUri: '/pictures/a.jpg' });
  const { result } = renderHook(() => useAssetUri(stored, AssetType.IMAGE, AiwLogger));
  expect(result.current.uri).toBe(uri);
});

test('each picture without an address is reported once, and none for no picture', () => {
  const reported = noteReports();
  const { rerender, container } = render(<BackgroundImage />);
  expect([reported, container.innerHTML]).toEqual([[], '']);

  rerender(<BackgroundImage asset={asset('a')} />);
  rerender(<BackgroundImage asset={asset('a')} />);
  const failure = (id: string) => [
    'recordAssetLoadFailed imageLoadStream',
    `logMediaPlaybackError  ${id} ${id} IMAGE 1`,
  ];
  expect(reported).toEqual(failure('a'));
  rerender(<BackgroundImage asset={asset('b')} />);
  expect(reported).toEqual([...failure('a'), ...failure('b')]);
});

test('a panel offers only what has a title and does something', () => {
  const pressed: string[] = [];
  render(
    <>
      <FullPageSpinner showIf={false} />
      <CloseButton isHidden onPress={() => {}} />
      <SideView
        title="Help"
        subtitle={'One\nTwo'}
        isListedSubtitle
        primaryButtonTitle="Close"
        primaryButtonOnPress={() => pressed.push('close')}
        secondaryButtonTitle="Review"
      />
      <SideView visible={false} title="Hidden" />
      <SideModal title="Offline" spinnerVisible primaryButtonVisible={false} />
    </>,
  );
  expect(screen.getAllByRole('dialog')).toHaveLength(2);
  expect(screen.getAllByRole('listitem').map(({ textContent }) => textContent)).toEqual([
    'One',
    'Two',
  ]);
  expect(screen.getAllByRole('button')).toHaveLength(1);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(pressed).toEqual(['close']);
});
