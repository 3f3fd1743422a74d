import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { AppColors } from '@/theme/colors';

import DistanceSlider from './DistanceSlider';
import { SliderDistance } from './SliderDistance';

const slider = () => screen.getByLabelText('Khoảng cách').props;
const move = (event: string, value: number) => act(() => slider()[event]?.({ nativeEvent: { value } }));

it('reports the distance in km only on release', () => {
  const onValueChange = jest.fn();
  render(<SliderDistance distance={10} onValueChange={onValueChange} />);
  expect(slider().value).toBe(4);

  move('onRNCSliderSlidingStart', 4);
  [3, 2, 1].forEach(stop => move('onRNCSliderValueChange', stop));
  expect(onValueChange).not.toHaveBeenCalled();
  move('onRNCSliderSlidingComplete', 1);
  // A screen reader changes the value without a touch.
  move('onRNCSliderValueChange', 5);
  expect(onValueChange.mock.calls).toEqual([[1], [15]]);
});

it.each([
  [1, '< 1km'],
  [15, '< 15km'],
  [undefined, '< 10km'],
  [0, '< 10km'],
  [7, '< 10km'],
])('%s km shows the stop "%s"', (distance, label) => {
  render(<DistanceSlider distance={distance} />);
  const green = screen
    .getAllByText(/^< \d+km$/, { includeHiddenElements: true })
    .filter(({ props }) => StyleSheet.flatten(props.style).color === AppColors.primary_green);
  expect(green.map(({ props }) => props.children)).toEqual([label]);
  move('onRNCSliderSlidingComplete', 2);
});
