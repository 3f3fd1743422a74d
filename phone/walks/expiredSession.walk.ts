/** @with-accounts */
import {
  backend,
  enterAsGuest,
  eventually,
  openSignIn,
  press,
  pressSocial,
  see,
  seeNo,
  socialServices,
} from '../harness';
import { node } from '../harness/host';
import { providerPage, socialUser } from '../native/socialSignIn';

/**
 * The notice is looked for twice per service, after the session ends and again after a sign-in
 * that was broken off, so both checks share this exact text.
 */
const EXPIRED = 'Phiên đăng nhập đã hết hạn.';
/**
 * Each service in socialServices needs an entry here: the lookup below ends in "!", so a missing
 * one would compile and file the social id under the key "undefined".
 */
const keys: Record<string, string> = { Apple: 'apple', Facebook: 'fb', Google: 'gg' };

/** Lets the person at this place in the sample data consent at the provider, whose tokens work once. */
async function consent(service: string, index: number) {
  const response = await node.fetch(`${backend.url}/consent/${service.toLowerCase()}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Origin: backend.url },
    body: JSON.stringify({ personId: backend.db.people[index]!.id }),
  });
  const { data } = (await response.json()) as { data: typeof socialUser };
  // Copies the fields into the existing object instead of replacing it, so other modules that
  // import socialUser see the new person too.
  Object.assign(socialUser, data);
}

test('whoever has signed in with a provider does so again over an expired session', async () => {
  await enterAsGuest();
  await openSignIn();
  for (const [index, service] of socialServices.entries()) {
    const person = backend.db.people[index]!;
    // Each service gets its own person by position, so the rounds don't share an account: the
    // service at index 0 belongs to people[0] with the social id "id-0".
    Object.assign(person, { accountType: service.toUpperCase(), socialIds: { [keys[service]!]: `id-${index}` } });
    await consent(service, index);
    await pressSocial(service);
    await eventually(() => expect(backend.live.isOnline(person.id)).toBe(true));

    backend.live.endSessions();
    await see(EXPIRED);
    // Only the next visit resolves to false, which leaves the user signed out with the notice
    // still showing. Later visits run the real function again.
    const visit = jest.spyOn(providerPage, 'visit').mockResolvedValueOnce(false);
    await pressSocial(service);
    await eventually(() => expect(visit).toHaveBeenCalledTimes(1));
    await see(EXPIRED);

    // The first consent was used up by the first sign-in, so the second sign-in needs fresh
    // tokens.
    await consent(service, index);
    await pressSocial(service);
    await seeNo(EXPIRED);
    await eventually(() => expect(backend.live.isOnline(person.id)).toBe(true));
    visit.mockRestore();

    // Ends the session and goes back to the choice of services for the next round. After the last
    // service there is no next round, so this is skipped.
    if (index < socialServices.length - 1) {
      backend.live.endSessions();
      await press('Dùng tài khoản khác');
      await see('Hoặc đăng nhập bằng');
    }
  }
});
