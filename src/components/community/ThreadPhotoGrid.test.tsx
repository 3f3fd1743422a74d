/*
 * Checks the grid with more photos than it has tiles.
 */
import { screen } from '@testing-library/react-native';

import { openedScreens, press, renderScreen } from '@/testing';

import { ThreadPhotoGrid } from './ThreadPhotoGrid';

const names = ['a', 'b', 'c', 'd', 'e'];
/**
 * The gallery must receive all five links, including the two without a tile.
 */
const imageUrls = names.map(name => `http://backend.test/pictures/ex-lg/${name}`);

// Five names less three tiles give "+ 2", and the third tile opens the gallery at index 2, its own
// photo.
test('the third tile counts the photos that are left out, and opens them all', async () => {
  await renderScreen(<ThreadPhotoGrid pressable imageNames={names} />);
  expect(screen.getAllByRole('button')).toHaveLength(3);
  expect(screen.getByText('+ 2')).toBeOnTheScreen();
  await press('Xem ảnh 3');
  expect(openedScreens()).toEqual([['ImagesZoomViewer', { imageUrls, activeIndex: 2 }]]);
});
