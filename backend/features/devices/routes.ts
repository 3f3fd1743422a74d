/*
 * Records which session last reported each push token, and acknowledges app information without
 * storing it.
 */
import { putAppInfoApi, updateFcmTokenApi } from '@/services/signIn/signInApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';

export const deviceRoutes: Routes = (app, { db }) => {
  route(app, updateFcmTokenApi, ({ body: { fcmToken }, headers }) => {
    if (!fcmToken) {
      throw new Refusal(400, 'Thiếu mã nhận thông báo');
    }
    // Keyed by token, so a phone that changes user drops its former session.
    db.pushTokens.set(fcmToken, headers.authorization!);
    return ok();
  });

  route(app, putAppInfoApi, () => ok());
};
