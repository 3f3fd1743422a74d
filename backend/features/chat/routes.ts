import type { Routes } from '../../core/backend';

export const chatRoutes: Routes = (_app, { db, live }) => {
  live.on('JOIN_ROOM', ({ id }, person, socket) => {
    // Only its members may listen to a conversation.
    if (db.conversations.some(each => each.id === Number(id) && each.memberIds.includes(person.id))) {
      socket.join(`conversation:${Number(id)}`);
    }
  });
  live.on('LEAVE_ROOM', ({ id }, _person, socket) => socket.leave(`conversation:${Number(id)}`));
};
