import type { Feature } from '../../core/backend';
import { neighbours } from '../accounts/samples';

import { chatRoutes } from './routes';
import { conversations } from './samples';

export const chatFeature: Feature = {
  samples: db => ({ conversations: conversations(neighbours(db), db.items, db.likes) }),
  routes: [chatRoutes],
};
