/*
 * Spies on restClient.request and rebuilds the URL from the captured config, so the escaping of
 * the id is checked without a network.
 */
import { restClient } from '@/services/restClient';

import { getInviteLinkInfoService } from './eventServices';

test('URL-encodes the id of an invitation link', async () => {
  const request = jest.spyOn(restClient, 'request').mockResolvedValue({ data: {} });
  await getInviteLinkInfoService('7&userId=1#x');
  expect(restClient.getUri(request.mock.lastCall![0])).toBe(
    'http://backend.test/private/event/getInviteData?id=7%26userId%3D1%23x',
  );
});
