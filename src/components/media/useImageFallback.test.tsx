import { act, render, screen } from '@testing-library/react-native';
import { Image, type ImageProps } from 'expo-image';

import { IconsAsset } from '@/assets/IconsAsset';
import { Avatar } from '@/components/people/Avatar';

import { Thumbnail } from './Thumbnail';

const good = { uri: 'http://backend.test/pictures/good.jpg' };
const broken = { uri: 'http://backend.test/pictures/gone.jpg' };

const shown = () => screen.UNSAFE_queryByType(Image)?.props as ImageProps | undefined;
const fail = () => act(() => shown()?.onError?.({ error: '404' }));

test('an avatar whose image failed shows the placeholder until its source changes', () => {
  const { rerender } = render(<Avatar source={broken} />);
  expect(shown()?.source).toBe(broken);
  fail();
  expect(shown()?.source).toBe(IconsAsset.accountPlaceholder());

  rerender(<Avatar source={{ ...broken }} size="large" />);
  expect(shown()?.source).toBe(IconsAsset.accountPlaceholder());

  rerender(<Avatar source={good} />);
  expect(shown()?.source).toBe(good);
  rerender(<Avatar source={broken} />);
  expect(shown()?.source).toBe(broken);
});

test.each([undefined, null, {}, { uri: '' }])('an avatar with the source %p loads nothing', source => {
  render(<Avatar source={source} />);
  expect(shown()).toMatchObject({ source: IconsAsset.accountPlaceholder(), placeholder: undefined });
});

test('a thumbnail whose image failed shows the logo until its source changes', () => {
  const { rerender } = render(<Thumbnail source={broken} />);
  fail();
  expect(shown()).toBeUndefined();
  rerender(<Thumbnail source={good} />);
  expect(shown()?.source).toBe(good);
});
