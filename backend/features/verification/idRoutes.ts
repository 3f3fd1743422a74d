/*
 * Takes photos of identity documents and lets an operator decide on them. A submission stores a
 * `PROCESSING` check in `db.idChecks`, which puts it on the desk; approving or rejecting it
 * updates that check and notifies the person. A rejected person can read the reason and submit
 * again.
 */
import { sidesOf, TYPE_OF_DOCUMENT_LIST } from '@/models/IdVerification';
import { getInfoRejectVerifyIDApi, verifyIDApi2 } from '@/services/profile/profileApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { operatorTasks } from '../../desk/operatorTasks';
import { notify } from '../notifications/notify';
import { isUploadedPicture } from '../pictures/pictures';

import type { IdCheck } from './records';

/**
 * Stored with the check and, with a full stop added, sent in the notification.
 */
const REASON = 'Ảnh giấy tờ bị mờ, Morvani không đọc được thông tin';

export const idRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, verifyIDApi2, ({ me, body }) => {
    const { documentType, documentIdFront = '', documentIdBack = '', selfie = '' } = body;
    const kind = TYPE_OF_DOCUMENT_LIST.find(({ id }) => id === documentType)?.id;
    if (!kind) {
      throw new Refusal(400, 'Loại giấy tờ không hợp lệ');
    }
    const photos = { FRONT: documentIdFront, BACK: documentIdBack, SELFIE: selfie };
    // Only the sides that this document type needs are checked: `HC` passes without a back, `CMND`
    // doesn't.
    if (!sidesOf(kind).every(side => isUploadedPicture(photos[side]))) {
      throw new Refusal(400, 'Thiếu hình ảnh để xác minh');
    }
    // A verified document is final, whereas a pending or rejected check can be replaced.
    if (db.idChecks.some(({ id, status }) => id === me.id && status === 'VERIFIED')) {
      throw new Refusal(400, 'Giấy tờ tuỳ thân của bạn đã được xác minh');
    }
    const others = db.idChecks.filter(({ id }) => id !== me.id);
    // Replaces the person's earlier check, so each has at most one and an old rejection reason
    // disappears.
    db.idChecks = [...others, { id: me.id, documentType: kind, status: 'PROCESSING' }];
    return ok();
  });

  route(app, getInfoRejectVerifyIDApi, ({ me }) => ok({ content: db.idChecks.find(({ id }) => id === me.id)?.reason }));

  function finish(check: IdCheck, result: Pick<IdCheck, 'status' | 'reason'>) {
    // Updates the stored object itself, which takes the check off the operator's list.
    Object.assign(check, result);
    const isVerified = result.status === 'VERIFIED';
    notify(backend, check.id, {
      kind: isVerified ? 'VERIFY_ID' : 'VERIFY_ID_REJECTED',
      title: isVerified ? 'Xác minh giấy tờ tuỳ thân thành công' : 'Xác minh giấy tờ tuỳ thân thất bại',
      text: isVerified ? 'Tài khoản của bạn đã đáng tin hơn.' : `${REASON}.`,
    });
  }

  // Lists only undecided checks, so a decided one can't be decided again.
  operatorTasks(app, '/desk/documents', () =>
    db.idChecks
      .filter(({ status }) => status === 'PROCESSING')
      .map(check => ({
        id: check.id,
        about: db.people.find(({ id }) => id === check.id)?.fullname,
        text: TYPE_OF_DOCUMENT_LIST.find(({ id }) => id === check.documentType)!.text,
        actions: {
          Approve: () => finish(check, { status: 'VERIFIED' }),
          Reject: () => finish(check, { status: 'REJECTED', reason: REASON }),
        },
      })),
  );
};
