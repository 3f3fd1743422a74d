import type { Db, Person } from '../../core/db';

/** The flags of a profile that this feature decides. */
export const verificationsOf = ({ idChecks }: Db, { id, email, verifiedEmail }: Person) => ({
  verifyEmail: !!email && email === verifiedEmail,
  verifyId: idChecks.find(check => check.id === id)?.status,
});
