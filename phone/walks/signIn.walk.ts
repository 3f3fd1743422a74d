/*
 * Follows a newcomer from the first launch to a guest account and on to signing in by password. In
 * this build the social services only answer with a dialog, so the number of dialogs is checked at
 * the end to show that nothing else raised one. The session is ended twice: a guest's is renewed
 * without a word, while a signed-in person has to enter the password again.
 */
import LottieView from 'lottie-react-native';

import {
  backend,
  enterAsGuest,
  eventually,
  launch,
  openSignIn,
  press,
  pressSocial,
  see,
  signIn,
  socialServices,
  typeText,
} from '../harness';
import { disk, keychain } from '../native/storage';
import { system } from '../native/system';

test('a newcomer becomes a guest with a district, and signs in by password in a build without accounts', async () => {
  // The spy sits on the prototype and is set before launch, so it also catches the animation's
  // instance that is created later.
  const playAnimation = jest.spyOn(LottieView.prototype, 'play');
  launch();
  await eventually(() => expect(playAnimation).toHaveBeenCalled());
  await enterAsGuest();
  const guest = backend.db.people.find(({ accountType }) => accountType === 'GUEST')!;
  expect(guest.districts).toMatchObject([{ aliasName: 'Quận 1', isVerified: true }]);
  expect(system.dialogs).toEqual([]);

  // Renewed unnoticed.
  backend.live.endSessions();

  await openSignIn();
  for (const service of socialServices) {
    await pressSocial(service);
    await eventually(() => expect(system.dialogs.at(-1)).toContain(`chưa hỗ trợ đăng nhập bằng ${service}`));
  }

  await signIn();
  const person = backend.db.people[0]!;
  await eventually(() => expect(backend.live.isOnline(person.id)).toBe(true));
  // The tokens map to their owners, so the person's token is found by going through the pairs.
  const [token] = [...backend.db.tokens].find(([, owner]) => owner === person)!;
  await eventually(() => expect([...keychain.values()].join('')).toContain(token));
  // The token may be kept in the keychain only. Joining all stored values finds it on the disk
  // under any key, even inside a longer text.
  expect([...disk.values()].join('')).not.toContain(token);
  // One dialog per social service and no more, so neither the guest's renewal nor the password
  // sign-in showed any.
  expect(system.dialogs).toHaveLength(socialServices.length);

  backend.live.endSessions();
  // Waits until the person is offline, otherwise the last check could pass on the old connection.
  await eventually(() => expect(backend.live.isOnline(person.id)).toBe(false));
  await see('Phiên đăng nhập đã hết hạn.');
  // Only the password is typed again, not the phone number.
  await typeText('Mật khẩu', 'morvani123');
  await press('Đăng nhập');
  await eventually(() => expect(backend.live.isOnline(person.id)).toBe(true));
});
