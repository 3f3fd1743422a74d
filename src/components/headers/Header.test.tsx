/*
 * Checks how Header shares its width between the three slots, by reading each slot's flexGrow from
 * the rendered tree.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';

import { Header, type HeaderProps } from './Header';

const childrenOf = (element: ReactTestRendererJSON) => element.children as ReactTestRendererJSON[];

test.each<[HeaderProps, unknown[]]>([
  [{}, [1, 3, 1]],
  [{ rightComponentFlex: 5 }, [5, 3, 5]],
  [{ leftComponentFlex: 2 }, [2, 3, 2]],
  [{ leftComponentFlex: 'free' }, [1, 3, 1]],
  [{ rightComponentFlex: 'free' }, ['free', 3, 'free']],
  [{ isEven: false, rightComponentFlex: 2, centerComponentFlex: 'free' }, [1, 0, 2]],
])('%j divides the width into %j', (props, shares) => {
  render(<Header {...props} />);
  // No `topComponent` is passed, so the bar's first child is the row of slots. A "free" side has
  // no flexGrow, while a "free" centre has 0.
  const slots = childrenOf(childrenOf(screen.toJSON() as ReactTestRendererJSON)[0]!);
  expect(slots.map(({ props: { style } }) => StyleSheet.flatten(style).flexGrow ?? 'free')).toEqual(shares);
});
