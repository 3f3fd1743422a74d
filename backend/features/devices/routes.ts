import { ok, Refusal } from '../../core/answers';
import type { Routes } from '../../core/backend';

export const deviceRoutes: Routes = (app, { db }) => {
  app.put<{ Body: { fcmToken?: string } }>('/private/firebase/update-fcm-token', ({ body: { fcmToken }, headers }) => {
    if (!fcmToken) {
      throw new Refusal(400, 'Thiếu mã nhận thông báo');
    }
    db.pushTokens.set(fcmToken, headers.authorization!);
    return ok();
  });

  app.post('/public/profile/saveDeviceInfo', () => ok());
};
