/*
 * Words the notice about a new follower; the person passed in is the follower, not the recipient.
 */
import type { Person } from '../../core/db';
import type { Notice } from '../notifications/notify';

export const newFollower = ({ id, fullname, avatar }: Person): Notice => ({
  kind: 'NEW_FOLLOWER',
  title: 'Người quan tâm mới',
  text: `${fullname} vừa quan tâm bạn.`,
  image: avatar,
  data: { followerId: id },
});
