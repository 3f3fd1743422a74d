/*
 * Drives the group form through founding and editing, against a faked backend and uploader. The
 * tests follow a request past the point where its form is closed, and check that unsent values
 * come back to the right form and that a retry doesn't found a group twice. The list of the user's
 * groups is answered with an empty reply by default, and tests that depend on it set their own.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { UploadResponse } from '@/platform/fileUpload/types';
import { createGroup, getGroupManagementApi, getInfoGroup, updateGroup } from '@/services/forum/groupApis';
import {
  alerts,
  backend,
  deferred,
  goBack,
  navigate,
  paramsOf,
  press,
  pressAlertButton,
  renderScreen,
  routeNames,
  storedPhoto,
  toasts,
  typeText,
} from '@/testing';
import { pickPhotos, uploadFiles } from '@/testing/gallery';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

import { GroupManagement } from '../GroupManagement/GroupManagement';

import { CreateGroup } from './CreateGroup';

const NAME = 'Tên hội của bạn';
const PURPOSE = 'Mục đích lập hội';
/**
 * A stored cover is a full link, and an edit that leaves it alone has to send it back unchanged.
 */
const cover = 'https://a.vn/ex-lg/old.jpg';

const pickPhoto = (path: string) => pickPhotos('Tải ảnh đại diện của hội', path);

beforeEach(() => backend.on(getGroupManagementApi, {}));

test('a new group is sent once its cover is stored, and leads on to the invitations', async () => {
  // Two uploads are held back separately, so that the removed photo's can finish while the kept
  // one's still runs.
  const first = deferred<UploadResponse>();
  const second = deferred<UploadResponse>();
  uploadFiles.mockReturnValueOnce(first.promise).mockReturnValueOnce(second.promise);
  await renderScreen(<CreateGroup />, { name: 'CreateGroup', below: ['MainTabbar', 'GroupManagement'] });
  typeText(NAME, 'Hội đan len');
  expect(screen.getByRole('button', { name: 'Tạo hội' })).toBeDisabled();
  // A single blank is enough to fill the purpose, and it's sent as it stands.
  typeText(PURPOSE, ' ');

  await pickPhoto('removed');
  await press('Xoá ảnh');
  await pickPhoto('kept');
  // This upload belongs to the removed photo. It must neither become the cover nor let the group
  // be sent before the kept photo is stored.
  await first.resolve(storedPhoto('removed.jpg'));
  await press('Tạo hội');
  expect(backend.calls(createGroup)).toEqual([]);
  expect(toasts()).toEqual(['Vui lòng chờ tải ảnh hoàn tất']);

  await second.resolve(storedPhoto('kept.jpg'));
  await press('Tạo hội');
  // The second press falls while the first request is under way, and must not send another.
  await press('Tạo hội');
  expect(backend.calls(createGroup)).toHaveLength(1);
  const { body, reply } = backend.lastCall(createGroup);
  expect(body).toEqual({ title: 'Hội đan len', description: ' ', cover: convertImageNameToLinkImage('kept.jpg') });
  await reply({ data: { createdGroupId: 12 } });
  // The invitations take the form's place in the stack, so going back from them leads to the list
  // and not to the form.
  expect(routeNames()).toEqual(['MainTabbar', 'GroupManagement', 'InviteGroup']);
  expect(paramsOf('InviteGroup')).toEqual({ groupId: 12, comeFrom: 'CREATE_GROUP' });
});

test('a group that fails after its founder has left is there when he comes back, and is founded once', async () => {
  uploadFiles.mockResolvedValueOnce(storedPhoto('kept.jpg'));
  await renderScreen(<CreateGroup />, { name: 'CreateGroup', below: ['MainTabbar'] });
  typeText(NAME, 'Hội đan len');
  typeText(PURPOSE, 'Đan len');
  await pickPhoto('kept');
  await press('Tạo hội');
  const { body, reply } = backend.lastCall(createGroup);
  // The form is closed before the reply, so the failure has to show as a toast with the form's
  // name.
  await press('Đóng');
  await reply(new ApiError(601, 'Mất mạng'));
  expect([toasts(), alerts()]).toEqual([['Tạo hội: Mất mạng'], []]);

  // The unsent new group must not leak into the form of group 5, which shows the title from its
  // params. It's still kept for the next visit without a groupId.
  await navigate('CreateGroup', { groupId: 5, cover, title: 'Hội thêu' });
  expect(screen.getByLabelText(NAME)).toHaveDisplayValue('Hội thêu');
  await goBack();

  await navigate('CreateGroup');
  await press('Tạo hội');
  expect(backend.calls(createGroup)).toHaveLength(2);
  expect(backend.lastCall(createGroup).body).toEqual(body);
  await backend.lastCall(createGroup).reply(new ApiError(601, 'Mất mạng'));

  // The list now holds a group with the values sent before, so the last request may have failed on
  // its way back alone. The press must therefore update group 12 with the changed purpose and not
  // found another, which keeps createGroup at two calls.
  const founded = { id: 12, title: 'Hội đan len', description: 'Đan len', cover: 'https://pictures/ex-lg/kept.jpg' };
  backend.on(getGroupManagementApi, { data: { createdGroups: [founded], joinedGroups: [] } });
  typeText(PURPOSE, 'Đan và móc len');
  await press('Tạo hội');
  expect(backend.lastCall(updateGroup).body).toMatchObject({ groupId: 12, description: 'Đan và móc len' });
  await backend.lastCall(updateGroup).reply();
  expect(paramsOf('InviteGroup').groupId).toBe(12);
  expect(backend.calls(createGroup)).toHaveLength(2);
});

test('an edit sends all fields, and a failed upload never costs the stored cover', async () => {
  await renderScreen(<CreateGroup />, {
    name: 'CreateGroup',
    params: { groupId: 5, cover, title: 'Hội đan len', description: 'Đan len' },
  });
  const save = () => screen.getByRole('button', { name: 'Chỉnh sửa' });
  // Nothing differs from the stored values yet, so there is nothing to save. An emptied name
  // blocks saving as well.
  expect(save()).toBeDisabled();
  typeText(NAME, '');
  expect(save()).toBeDisabled();
  typeText(NAME, 'Hội móc len');
  await press('Chỉnh sửa');
  // Just the title was changed, but the body holds all four fields, because an update replaces the
  // group's values.
  expect(backend.lastCall(updateGroup).body).toEqual({
    groupId: 5,
    cover,
    title: 'Hội móc len',
    description: 'Đan len',
  });
  // This reply arrives without an error, yet its code makes it a refusal. The form stays open with
  // its values.
  await backend.lastCall(updateGroup).reply({ responseCode: 403, responseText: 'Không được phép' });
  expect(alerts()).toEqual([['Lỗi', 'Không được phép']]);
  await pressAlertButton('Đóng');

  // The first upload fails and the retry succeeds. The press on 'Chỉnh sửa' in between must send
  // nothing, so the count stays at the one update from before.
  uploadFiles.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(storedPhoto('new.jpg'));
  await press('Xoá ảnh');
  await pickPhoto('new');
  await press('Chỉnh sửa');
  expect(backend.calls(updateGroup)).toHaveLength(1);
  await press('Tải lại ảnh');
  await press('Chỉnh sửa');
  expect(backend.lastCall(updateGroup).body).toMatchObject({ cover: convertImageNameToLinkImage('new.jpg') });
  await backend.lastCall(updateGroup).reply();
  expect(toasts()).toEqual(['Cập nhật thông tin thành công']);
  expect(routeNames()).toEqual(['MainTabbar']);
});

test('an edit that failed comes back, unless the group has changed since', async () => {
  const stored = { groupId: 5, cover, title: 'Hội đan len', description: 'Đan len' };
  await renderScreen(<CreateGroup />, { name: 'CreateGroup', below: ['MainTabbar'], params: stored });
  // Each pair holds the group's title when the form is opened again, and the name the form should
  // then show. In the first round the group is as it was, so the failed edit returns. In the
  // second it has become 'Hội thêu', and the old edit must not hide that.
  for (const [title, shown] of [
    ['Hội đan len', 'Hội móc len'],
    ['Hội thêu', 'Hội thêu'],
  ] as const) {
    typeText(NAME, 'Hội móc len');
    await press('Chỉnh sửa');
    await backend.lastCall(updateGroup).reply(new ApiError(601, 'Mất mạng'));
    await pressAlertButton('Đóng');
    await goBack();
    await navigate('CreateGroup', { ...stored, title });
    expect(screen.getByLabelText(NAME)).toHaveDisplayValue(shown);
  }
});

test('an edit without the values waits for them, and never founds a group', async () => {
  // The params have no cover, so the form has to load the group first. When that fails there is a
  // retry button, no alert, and above all no button that would found a new group.
  backend.on(getInfoGroup, new ApiError(601, 'Mất mạng'));
  await renderScreen(<CreateGroup />, { name: 'CreateGroup', params: { groupId: 5 } });
  expect(alerts()).toEqual([]);
  expect(screen.queryByRole('button', { name: 'Tạo hội' })).toBeNull();

  // A reply without data counts as a failure, and this one does raise an alert.
  backend.on(getInfoGroup, {});
  await press('Tải lại');
  expect(alerts().at(-1)).toEqual(['Lỗi', 'Xảy ra lỗi dữ liệu']);

  // The group has no cover, yet its form opens, and the update sends the cover as an empty string.
  backend.on(getInfoGroup, { data: { id: 5, title: 'Hội đan len', description: 'Đan len' } });
  await press('Tải lại');
  typeText(PURPOSE, 'Đan và móc len');
  await press('Chỉnh sửa');
  expect(backend.lastCall(updateGroup).body).toEqual({
    groupId: 5,
    cover: '',
    title: 'Hội đan len',
    description: 'Đan và móc len',
  });
});

test('a group that is founded after its founder has left is mentioned, and appears in the list', async () => {
  // The list starts out empty and the real GroupManagement is rendered below the form, so a reload
  // of it can be seen.
  backend.on(getGroupManagementApi, { data: { createdGroups: [], joinedGroups: [] } });
  await renderScreen(<CreateGroup />, {
    name: 'CreateGroup',
    below: ['MainTabbar', 'GroupManagement'],
    screens: { GroupManagement: <GroupManagement /> },
  });
  typeText(NAME, 'Hội đan len');
  typeText(PURPOSE, 'Đan len');
  await press('Tạo hội');
  await goBack();
  // Has to be set before the group is founded, so that the reload set off by the reply already
  // finds the new group. As the founder has left, a toast takes the place of the step to the
  // invitations.
  backend.on(getGroupManagementApi, { data: { createdGroups: [{ id: 12, title: 'Hội đan len' }], joinedGroups: [] } });
  await backend.lastCall(createGroup).reply({ data: { createdGroupId: 12 } });
  expect(toasts()).toEqual(['Tạo hội thành công']);
  expect(screen.getByText('Hội đan len')).toBeOnTheScreen();
  expect(routeNames()).toEqual(['MainTabbar', 'GroupManagement']);
});
