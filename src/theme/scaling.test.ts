/*
 * Loads the scaling module afresh for each window size, because it reads the size once, while
 * loading, and fixes its constants then.
 */
import type * as Scaling from './scaling';

function scalingOn(width: number, height: number) {
  let scaling!: typeof Scaling;
  jest.isolateModules(() => {
    const { Dimensions } = require('react-native');
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height });
    scaling = require('./scaling');
  });
  return scaling;
}

test('scales design sizes to the window', () => {
  const designSize = scalingOn(414, 736);
  expect([designSize.scaleWidth(16), designSize.S_WIDTH_16, designSize.S_HEIGHT_72]).toEqual([16, 16, 72]);

  const smaller = scalingOn(360, 640);
  expect(smaller.scaleWidth(16)).toBeCloseTo(13.91, 2);
  // 360 / 414 and 640 / 736 are both about 0.87, so 16 becomes 13.91 and floors to 13.
  expect([smaller.S_WIDTH_16, smaller.S_HEIGHT_16, smaller.scaleHeight(undefined)]).toEqual([13, 13, 0]);
});
