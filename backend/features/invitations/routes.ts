import { addFriendApi, getInviteCodeInfoApi } from '@/services/profile/profileApis';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { follow } from '../follow/follows';

/** The app shows "Tài khoản không tồn tại" for this code. */
const UNKNOWN_ACCOUNT_CODE = 405;

/** Spreads the ids, so that neighbouring accounts don't have neighbouring codes. */
export const inviteCodeOf = ({ id }: Person) => `MV${(id * 7919 + 46_656).toString(36).toUpperCase()}`;

export const invitationRoutes: Routes = (app, backend) => {
  route(app, getInviteCodeInfoApi, ({ me }) => {
    const code = inviteCodeOf(me);
    const link = `${backend.url}/inviteFriend?code=${code}`;
    const shareContent = `Cùng mình mua bán đồ cũ với hàng xóm trên Morvani nhé! Mã mời của mình là ${code}: ${link}`;
    return ok({ code, shareContent });
  });

  // Whoever enters a code follows its owner.
  route(app, addFriendApi, ({ body: { code }, me }) => {
    const typed = String(code).trim().toUpperCase();
    const inviter = backend.db.people.find(person => inviteCodeOf(person) === typed);
    if (!inviter) {
      throw new Refusal(404, 'Tài khoản không tồn tại', UNKNOWN_ACCOUNT_CODE);
    }
    if (inviter === me) {
      throw new Refusal(400, 'Bạn không thể nhập mã của chính mình');
    }
    follow(backend.db, me.id, inviter.id);
    return { ...ok(), responseText: `Nhập mã thành công. Bạn đang quan tâm ${inviter.fullname}.` };
  });
};
