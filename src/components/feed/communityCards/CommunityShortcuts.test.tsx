/*
 * Renders community entries of several types and checks their headings, their press targets and
 * the follow button. The follow service is mocked, so each test decides when and how a follow
 * request ends. Several tests re-render the same tree with another entry, as a recycled list row
 * would, to show that nothing of the old entry stays behind while follows do persist.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';

import type { FeedBlock } from '@/models/FeedBlock';
import { followInteractService } from '@/services/follow/followServices';
import { feedService } from '@/services/product/feedService';
import { deferred, goBack, openedScreens, press, renderScreen } from '@/testing';

import { CommunityShortcuts } from './CommunityShortcuts';

jest.mock('@/services/follow/followServices');

/**
 * The cast lets a test pass only the fields it needs, and also types that the card does not know.
 */
const card = (type: string, data: object) => (
  <CommunityShortcuts block={{ id: '1_0', items: [{ extractId: '1_0', type, data }] } as FeedBlock} />
);

/**
 * Lists the address of each image on screen, with undefined for an image that has no source.
 */
const imageUris = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source?.uri);

beforeEach(() => {
  // Resetting also removes queued one-time results; until a test sets one, the mocked service
  // returns undefined, which the card takes as success.
  jest.resetAllMocks();
});

describe('threads', () => {
  const thread = { id: 5, userId: 7, fullname: 'Thu Hà', groupId: 3, groupTitle: 'Cây xanh' };
  const profile = ['PublicProfile', { userId: 7 }];
  const group = ['GroupDetail', { groupId: 3 }];

  test.each([
    ['THREAD_LIKE', 'Thu Hà thích bài viết này', [profile]],
    ['THREAD_COMMENT', 'Thu Hà bình luận trong bài viết', [profile]],
    ['THREAD_CREATE', 'Thu Hà đăng bài trong Cây xanh', [profile, group]],
    ['THREAD_NEW', 'Cây xanh có bài viết mới', [group]],
    ['THREAD_ADMIN', 'Câu hỏi thường gặp', []],
    ['THREAD_BEST', 'Bài viết nổi bật', []],
  ])('%s: name links open the user or group; the rest opens the thread', async (type, heading, targets) => {
    await renderScreen(card(type, thread));

    // Going back after each link returns to the card for the next press. The record of opened
    // screens keeps its entries, so it can be compared with all targets at once.
    for (const name of screen.queryAllByRole('link')) {
      await press(name);
      await goBack();
    }
    expect(openedScreens()).toEqual(targets);

    await press(screen.getByText(heading));
    // Only the last entry counts here, because the screens opened by the names are still in the
    // record.
    expect(openedScreens().at(-1)).toEqual(['ThreadDetail', { id: 5 }]);
  });

  test('a name without an id opens nothing', async () => {
    await renderScreen(card('THREAD_LIKE', { ...thread, userId: undefined }));
    await press(screen.getByRole('link'));
    expect(openedScreens()).toEqual([]);
  });

  test('a recycled row shows only its new entry', () => {
    render(card('THREAD_LIKE', { ...thread, imageNames: ['a.jpg', 'b.jpg'], members: 5 }));
    expect(imageUris()).toContain('http://backend.test/pictures/md/a.jpg');
    screen.getByText('5 người hóng');

    // The new entry has no pictures of its own, so the member's face must be the only image left
    // with a source.
    screen.rerender(card('THREAD_BEST', { ...thread, imageNames: [], members: 0, memberAvatars: ['face'] }));
    screen.getByText('Bài viết nổi bật');
    screen.getByText('Chưa có người hóng');
    expect(imageUris().filter(Boolean)).toEqual(['face']);

    // A type that the card does not know renders nothing, even though the thread data is complete.
    screen.rerender(card('POLL', thread));
    expect(screen.toJSON()).toBeNull();
  });
});

// The count is mentioned only when it is above zero. Without avatars the whole line is missing,
// although the name and a count of 3 are there; the expected undefined then comes from the
// optional chaining on a null query result.
test.each([
  [{ friendAvatars: ['a'], friendNumber: 3 }, 'Minh và 3 hàng xóm là thành viên'],
  [{ friendAvatars: ['a'], friendNumber: 0 }, 'Minh là thành viên'],
  [{ friendNumber: 3 }, undefined],
])('a group lists the neighbours who are members: %j', async (friends, line) => {
  await renderScreen(card('GROUP_BEST', { id: 3, createdAt: '2021-03-09T12:00', friendName: 'Minh', ...friends }));
  expect(screen.queryByText(/là thành viên/)?.props.children).toBe(line);

  await press(screen.getByText('Tạo ngày 09.03.21'));
  expect(openedScreens('navigate')).toEqual([['GroupDetail', { groupId: 3 }]]);
});

test('an event opens its payload’s target', async () => {
  // The payload's topicId of 8 must arrive as the id of the thread screen, and not the event's own
  // id of 1.
  await renderScreen(card('EVENT', { id: 1, cover: 'cover', payload: { action: 'FORUM_TOPIC', topicId: 8 } }));
  await press(screen.getByText('Sự kiện đang diễn ra'));
  expect(openedScreens('push')).toEqual([['ThreadDetail', { id: 8 }]]);
});

describe('neighbours', () => {
  const follow = jest.mocked(followInteractService);
  const strip = (id = 7) => card('NEIGHBOR', { id: 1, neighbors: [{ id, fullname: 'Thu Hà' }] });
  const button = (name: string) => screen.getByRole('button', { name });

  test('the button changes only after a successful response; the tile opens the profile', async () => {
    await renderScreen(strip());
    // Only the first request fails, so the button still reads "Quan tâm" for the second press.
    // That one succeeds and turns it into "Bỏ quan tâm", and the third press turns it back. All
    // three call the service with the same user id, since it serves both directions.
    follow.mockRejectedValueOnce({ status: 400 });
    await press('Quan tâm');
    await press('Quan tâm');
    await press('Bỏ quan tâm');
    expect(button('Quan tâm')).not.toBeBusy();
    expect(follow.mock.calls).toEqual([[7], [7], [7]]);

    await press(screen.getByText('Bán 0'));
    expect(openedScreens()).toEqual([['PublicProfile', { userId: 7 }]]);
  });

  test('a follow survives remounts and new entries, and applies only to that user', async () => {
    // Holds the response open, so the test can unmount, remount and swap entries while the request
    // is still running.
    const call = deferred<{ responseCode: number }>();
    follow.mockReturnValueOnce(call.promise);
    const entry = strip();
    await renderScreen(entry);
    await press('Quan tâm');
    screen.unmount();

    // The new mount must find the request still pending, so that state has to outlive the
    // component; a further press meanwhile sends no second request.
    await renderScreen(entry);
    expect(button('Quan tâm')).toBeBusy();
    await press('Quan tâm');
    expect(follow).toHaveBeenCalledTimes(1);

    // User 8 is on screen when the response for user 7 arrives, and must be neither busy nor
    // followed because of it.
    screen.rerender(strip(8));
    await call.resolve({ responseCode: 200 });
    expect(button('Quan tâm')).not.toBeBusy();

    screen.rerender(entry);
    button('Bỏ quan tâm');
    // A new record object for user 7, with no follow information of its own, must not undo the
    // follow.
    screen.rerender(strip());
    button('Bỏ quan tâm');
  });

  test('a user followed between the response and the card’s first render shows as followed', async () => {
    const entry = { type: 'NEIGHBOR', data: { id: 1, neighbors: [{ id: 9, fullname: 'Minh Anh' }] } };
    // The page is fetched before the follow but first rendered after it, so its record is older
    // than what the user has done since. The follow has to win over that older record.
    const page = await feedService(async () => ({ dataArray: [entry] }) as never)({ offset: 0 });
    await renderScreen(strip(9));
    await press('Quan tâm');

    screen.rerender(<CommunityShortcuts block={page.dataArray![0]!} />);
    // The other name proves that the fetched card has replaced the strip on which the follow was
    // made.
    expect(screen.getByText('Minh Anh')).toBeOnTheScreen();
    expect(button('Bỏ quan tâm')).toBeOnTheScreen();
  });
});
