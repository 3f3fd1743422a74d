/*
 * Checks the product grid's cell sizes, how few cells render again after a change, its tap
 * handling and its fallback for a broken image. The image component is replaced by one that
 * records each render and carries its source as the test id, so cells can be counted and found by
 * file name.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';

import { press } from '@/testing';
import { Dimens } from '@/theme/scaling';

import { ProductList } from './ProductList';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer only to outer variables
 * whose names start with `mock`.
 */
const mockRenderImage = jest.fn();
jest.mock('expo-image', () => {
  const { Image } = jest.requireActual('react-native');
  return {
    Image: (props: { source: string }) => {
      mockRenderImage(props.source);
      return <Image {...props} testID={props.source} />;
    },
  };
});

const items = [1, 2, 3, 4].map(id => ({ id, thumbImage: `${id}.jpg`, priceDisplay: `${id}K`, seller: `Chị ${id}` }));

test.each([1, 2, 3])('%i columns fill the window with portrait cells', columns => {
  render(<ProductList images={items} columns={columns} />);
  const cell = StyleSheet.flatten(screen.getAllByRole('button')[0]!.props.style);
  const image = StyleSheet.flatten(screen.getByTestId('1.jpg').props.style);

  // Each cell takes its width plus 16 of margin, and the grid's edges take another 16. In a window
  // 375 wide, two columns give cells of 163.5: 2 × 179.5 + 16 = 375.
  expect(columns * (cell.width + 16) + 16).toBeCloseTo(Dimens.width);
  expect(image.width).toBe(cell.width);
  expect(image.height).toBeCloseTo(1.2 * cell.width);
});

test('changing one item re-renders only its cell', () => {
  const { rerender } = render(<ProductList images={items} imageOnPress={() => {}} />);
  // Drops the four calls of the first render, so that only those of the rerender are compared.
  mockRenderImage.mockClear();

  rerender(
    <ProductList
      images={items.map(item => (item.id === 3 ? { ...item, thumbImage: 'new.jpg' } : item))}
      imageOnPress={() => {}}
    />,
  );
  expect(mockRenderImage.mock.calls).toEqual([['new.jpg']]);
});

test('a tap passes the whole item to the latest handler', async () => {
  const onPress = jest.fn();
  const { rerender } = render(<ProductList images={items} imageOnPress={() => {}} />);
  // The handler changes while the items don't, so a cell that kept the first function would fail
  // here.
  rerender(<ProductList images={items} imageOnPress={onPress} />);

  await press(screen.getByText('2K'), { waitMs: 100 });
  expect(onPress).toHaveBeenCalledWith(items[1]);
});

test('a failed image leaves a placeholder of the same size', () => {
  render(<ProductList images={items.slice(0, 1)} />);
  // Measured before the error, because the image is gone afterwards.
  const { width, height } = StyleSheet.flatten(screen.getByTestId('1.jpg').props.style);

  fireEvent(screen.getByTestId('1.jpg'), 'error');
  expect(screen.queryByTestId('1.jpg')).toBeNull();
  const boxes = screen.UNSAFE_getAllByType(View).map(({ props }) => StyleSheet.flatten(props.style));
  expect(boxes).toContainEqual(expect.objectContaining({ width, height }));
});
