/*
 * Validates a reported listen of an item's pitch and appends it to `db.listens` under the
 * signed-in person.
 */
import { getTopVoiceApi, submitVoiceApi } from '@/services/sound/soundApis';

import type { Routes } from '../../core/backend';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { itemOf } from '../products/routes';

export const listenRoutes: Routes = (app, backend) => {
  route(app, submitVoiceApi, ({ body: { productId, audioUrl, duration, isWhole }, me }) => {
    const { id } = itemOf(backend, productId);
    // A duration of 0 is accepted; an empty `audioUrl` or a negative duration is refused before
    // anything is stored.
    if (!audioUrl || typeof duration !== 'number' || duration < 0) {
      throw new Refusal(400, 'Lượt nghe không hợp lệ');
    }
    // Anything but a literal `true` counts as a partial listen.
    backend.db.listens.push({ personId: me.id, itemId: id, seconds: duration, isWhole: isWhole === true });
    return ok();
  });

  // The answer's fields are unknown, and the app reads none.
  route(app, getTopVoiceApi, () => ok());
};
