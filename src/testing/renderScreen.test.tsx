/*
 * Checks the test helpers themselves: navigation through the open-ended stack, the store's reset
 * between tests, the stepping of the fake clock, and the path of a failed call from the fake
 * backend to a service.
 */
import { screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';

import { ApiError } from '@/models/ApiError';
import { followInteractApi } from '@/services/follow/followApis';
import { followInteractService } from '@/services/follow/followServices';
import { NavigationServices } from '@/utils/NavigationServices';

import { backend, getState, goBack, openedScreens, perform, renderScreen, routeNames, wait } from '.';

test('any route opens over the screen and hides it', async () => {
  await renderScreen(<Text>Sofa</Text>);
  await perform(() => {
    NavigationServices.push('FAQs');
    NavigationServices.goBack();
    NavigationServices.navigate('Terms');
  });
  // Without a name option the element sits on 'Screen' above 'MainTabbar'. FAQs has left the stack
  // but stays among the recorded openings.
  expect(routeNames()).toEqual(['MainTabbar', 'Screen', 'Terms']);
  expect([openedScreens(), openedScreens('push')]).toEqual([[['FAQs'], ['Terms']], [['FAQs']]]);
  expect(screen.queryByText('Sofa')).toBeNull();

  await goBack();
  expect(screen.getByText('Sofa')).toBeOnTheScreen();
});

// The same test runs twice, so a patch that survived the first run would fail the second at its
// first line.
test.each([1, 2])('each test starts with a fresh store (%i)', async () => {
  expect(getState().MyProfile.likeCateIds).not.toEqual([3]);
  await renderScreen(<Text />, { state: { MyProfile: { likeCateIds: [3] } } });
  // The profile's id shows that a patch keeps the slice's other fields.
  expect(getState().MyProfile).toMatchObject({ likeCateIds: [3], userProfile: { id: 0 } });
});

test('one wait runs the timers that renders start along the way', async () => {
  function Counter() {
    const [count, setCount] = useState(0);
    useEffect(() => void setTimeout(setCount, 100, count + 1), [count]);
    return <Text>{count}</Text>;
  }
  await renderScreen(<Counter />);
  // Timers fall due at 100, 200, 300 and 400 ms; the fifth, at 500, is one past the wait.
  await wait(499);
  expect(screen.getByText('4')).toBeOnTheScreen();
});

test('a failed call reaches the app as the error that the test gave', async () => {
  const error = new ApiError(400, 'Sai số', 405, { left: 2 });
  backend.on(followInteractApi, error);
  await expect(followInteractService(7)).rejects.toMatchObject({ ...error, message: 'Sai số' });
  expect(backend.lastCall(followInteractApi).body).toEqual({ followUserId: 7 });
});
