import type { Feature } from '../../core/backend';

import { greetingRoutes } from './routes';

/** The greeting in the running campaign that can be opened without sending one first: /event?id=chuc-tet */
const sample = {
  id: 'chuc-tet',
  senderId: 2,
  cardId: 1,
  text: 'Năm mới an khang,\nhàng xóm mình luôn vui!',
  answers: {},
};

export const greetingsFeature: Feature = {
  samples: () => ({ greetings: [sample] }),
  routes: [greetingRoutes],
};
