import { act, render, screen } from '@testing-library/react-native';
import { Image, type ImageProps } from 'expo-image';

import { IconsAsset } from '@/assets/IconsAsset';
import { Avatar } from '@/components/people/Avatar';

import { Thumbnail } from './Thumbnail';

const good = { uri: 'http://backend.test/pictures/good.jpg' };
const gone = { uri: 'http://backend.test/pictures/gone.jpg' };

const shown = () => screen.UNSAFE_queryByType(Image)?.props as ImageProps | undefined;
const fail = () => act(() => shown()?.onError?.({ error: '404' }));

test('an avatar whose picture failed shows the placeholder until its source changes', () => {
  const { rerender } = render(<Avatar source={gone} />);
  expect(shown()?.source).toBe(gone);
  fail();
  expect(shown()?.source).toBe(IconsAsset.accountPlaceholder);

  rerender(<Avatar source={{ ...gone }} size="large" />);
  expect(shown()?.source).toBe(IconsAsset.accountPlaceholder);

  rerender(<Avatar source={good} />);
  expect(shown()?.source).toBe(good);
  rerender(<Avatar source={gone} />);
  expect(shown()?.source).toBe(gone);
});

test.each([undefined, null, {}, { uri: '' }])('an avatar with the source %p loads nothing', source => {
  render(<Avatar source={source} />);
  expect(shown()).toMatchObject({ source: IconsAsset.accountPlaceholder, placeholder: undefined });
});

test('a thumbnail whose picture failed shows the logo until its source changes', () => {
  const { rerender } = render(<Thumbnail source={gone} />);
  fail();
  expect(shown()).toBeUndefined();
  rerender(<Thumbnail source={good} />);
  expect(shown()?.source).toBe(good);
});
