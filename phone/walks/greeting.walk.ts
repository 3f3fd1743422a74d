/*
 * Follows a greeting from writing to reading: a link opens the greeting screen, the text and a
 * card are chosen, and sharing stores the greeting and opens an address that carries its id. That
 * same address is then fed back to the app as an incoming link, so the one user plays both sender
 * and receiver.
 */
import { screen } from '@testing-library/react-native';

import { backend, enterAsGuest, eventually, press, see, seeFeed, tap, typeText } from '../harness';
import { system } from '../native/system';

test('a greeting is written and shared, and its link opens it', async () => {
  const text = 'Chúc cả nhà năm mới bình an!';
  await enterAsGuest();
  system.openLink('morvani://app/gotoScreen?id=Tet2021');
  await typeText('Lời chúc', text);
  await tap('Thiệp 2');
  // Waits until the card counts as chosen, since the stored greeting is expected to have cardId 2.
  await eventually(() => screen.getByRole('radio', { name: 'Thiệp 2', checked: true }));
  await press('Chia sẻ nhận quà');
  await eventually(() => expect(backend.db.greetings.at(-1)).toMatchObject({ text, cardId: 2 }));
  await eventually(() => expect(system.opened).toEqual([`${backend.url}/event?id=${backend.db.greetings.at(-1)!.id}`]));

  system.openLink(system.opened[0]!);
  await press('Mở lời chúc');
  await see(text);
  // Opening the greeting records exactly one answer on it, with the value true.
  await eventually(() => expect(Object.values(backend.db.greetings.at(-1)!.answers)).toEqual([true]));
  await press('Đóng');
  await seeFeed();
});
