/*
 * Checks that chat messages survive a failing network, app restarts and refusals by the server
 * without being lost, doubled or reordered. In the large test, two phones write at the same time
 * through writeAll, which cuts the network and reloads the page at seeded moments. The order
 * stored by the backend is then compared with what each writer sent, and with what readAll finds
 * by scrolling through each phone's screen. The smaller test makes one text and one photo fail,
 * reloads, and sends them again by hand.
 */
import type { Page } from '@playwright/test';

import type { Backend } from '../backend/core/backend';
import { seededRandom } from '../backend/core/random';

import { addConversation, chatAddress, messageField } from './conversation';
import { button, expect, signInPhone, test } from './phone';

const MESSAGES_EACH = 100;
const PHOTO_EVERY = 20;
const CUTS_EACH = 5;
const RESTARTS_EACH = 2;
/** Longer than the socket's longest pause between two attempts to connect. */
const RECONNECT_MS = 8000;
const PHOTO_BUTTON_DEBOUNCE_MS = 1000;
const PHOTO = 'src/assets/app/icon.png';

const numbers = Array.from({ length: MESSAGES_EACH }, (_, index) => index + 1);
/**
 * With a photo every 20, numbers 10, 30, 50, 70 and 90 are photos, which leaves 95 texts for each
 * writer.
 */
const isPhoto = (number: number) => number % PHOTO_EVERY === PHOTO_EVERY / 2;
/**
 * Photos carry no number, so their place between the numbered texts is what shows that they are in
 * order.
 */
const writtenBy = (name: string) => numbers.map(number => (isPhoto(number) ? `${name} photo` : `${name} ${number}`));

// Snapshots of a thousand actions would double the time.
test.use({ trace: 'off', actionTimeout: 20_000 });

interface Phone {
  page: Page;
  name: string;
  number: number;
  address: string;
  storedGuids(): unknown[];
}

/** Waits until `count` of the phone's messages are on its disk or on the server. */
async function waitUntilSaved({ page, number, storedGuids }: Phone, count: number) {
  const countSaved = async () => {
    // The queue is read before the stored guids. A message that moves from the phone to the server
    // between the two reads is thus still counted.
    const record = await page.evaluate(key => localStorage[key], `phone${number}/persist:Socket`);
    // The persisted record is JSON whose fields are JSON strings themselves, hence the two parses.
    const queue: { guid: string }[] = JSON.parse(JSON.parse(record).queuev2);
    // The set counts a message once even while it is both in the queue and on the server.
    return new Set([...storedGuids(), ...queue.map(({ guid }) => guid)]).size;
  };
  await expect.poll(countSaved, { intervals: [20], timeout: 15_000 }).toBe(count);
}

async function write(phone: Phone, number: number) {
  const { page, name } = phone;
  if (isPhoto(number)) {
    // The photo button may be folded away behind the tools button, so that one is pressed first if
    // it shows.
    if (await button(page, 'Hiện công cụ').isVisible()) {
      await button(page, 'Hiện công cụ').click();
    }
    // Moves the page's clock past the button's debounce, so that a photo soon after another isn't
    // ignored and no real second is spent.
    await page.clock.fastForward(PHOTO_BUTTON_DEBOUNCE_MS);
    // The wait must begin before the click, or the chooser could open unnoticed.
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Gửi ảnh').click();
    await (await chooser).setFiles(PHOTO);
    await waitUntilSaved(phone, number);
  } else {
    await messageField(page).fill(`${name} ${number}`);
    // Dispatching the event skips Playwright's checks on position and stability, which a click
    // would repeat for each text.
    await button(page, 'Gửi').dispatchEvent('click');
    await expect(messageField(page)).toHaveValue('');
  }
}

/** Writes every message, while the network comes and goes and the app restarts at seeded moments. */
async function writeAll(phone: Phone, { faults }: Backend) {
  const { page } = phone;
  // The phone's number is the seed, so a phone gets the same moments in each run.
  const random = seededRandom(phone.number);
  const pick = (count: number) => {
    const picked = new Set<number>();
    // The set drops repeated picks, so the loop goes on until there are enough different numbers.
    // It would never end for a count above 100.
    while (picked.size < count) {
      picked.add(random.pick(numbers));
    }
    return picked;
  };
  // Ten switches are an even number, so each phone ends online: the first cuts the network and the
  // tenth restores it.
  const [switches, restarts] = [pick(2 * CUTS_EACH), pick(RESTARTS_EACH)];
  let offline = false;

  for (const number of numbers) {
    await write(phone, number);
    if (switches.has(number)) {
      offline = !offline;
      faults.setNetwork({ offline }, phone.number);
      if (!offline) {
        await page.clock.fastForward(RECONNECT_MS);
      }
    }
    if (restarts.has(number)) {
      // A reload throws away what is only in memory, so every message so far must be saved first.
      await waitUntilSaved(phone, number);
      // The page can't load offline, so the network is up during the restart and then returns to
      // the state the switches left it in.
      faults.setNetwork({ offline: false }, phone.number);
      await page.goto(phone.address);
      await expect(messageField(page)).toBeVisible({ timeout: 15_000 });
      faults.setNetwork({ offline }, phone.number);
    }
  }
}

/** Scrolls back through the whole conversation and returns its messages, oldest first. */
const readAll = ({ page, name }: Phone, otherName: string) =>
  page.evaluate(
    async ([own, other]) => {
      const TEXT = new RegExp(`^(${own}|${other}) \\d+$`);
      const PHOTO_BUTTON = '[aria-label="Xem ảnh 1"]';
      const isMessage = (node: Element) => node.matches(PHOTO_BUTTON) || TEXT.test(node.textContent);
      const messagesIn = (root: ParentNode) =>
        Array.from(root.querySelectorAll(`[dir=auto], ${PHOTO_BUTTON}`)).filter(isMessage);
      // Climbs from a mounted message to the nearest ancestor that scrolls, which is the message
      // list.
      let list = messagesIn(document)[0]!;
      while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) {
        list = list.parentElement!;
      }

      list.scrollTop = list.scrollHeight;
      await new Promise(requestAnimationFrame);

      const seen = new Set<Element>();
      const isNewlyVisible = (node: Element) => {
        const { top, bottom } = node.getBoundingClientRect();
        return !seen.has(node) && bottom > 0 && top < innerHeight;
      };
      const read: string[] = [];
      for (;;) {
        // Goes from the bottom up and puts each message in front. A view of 3, 4, 5 gives [3, 4,
        // 5], and a next view of 1, 2, 3 adds just 2 and 1 before them.
        for (const node of messagesIn(list).reverse().filter(isNewlyVisible)) {
          seen.add(node);
          // A photo has no text to name its writer, so its side of the screen tells: own messages
          // start right of the middle.
          const isOwn = node.getBoundingClientRect().left > innerWidth / 2;
          read.unshift(node.matches(PHOTO_BUTTON) ? `${isOwn ? own : other} photo` : node.textContent);
        }
        // Each writer starts with number 1, so the oldest message is one of these two, and finding
        // both means the top was reached.
        if (read.includes(`${own} 1`) && read.includes(`${other} 1`)) {
          return read;
        }
        // Moves by less than a full height, so neighbouring views overlap and no message falls
        // between them.
        list.scrollTop -= 0.8 * list.clientHeight;
        await new Promise(requestAnimationFrame);
      }
    },
    [name, otherName],
  );

test('two phones with a failing network each get all 200 messages, once and in order', async ({ browser, backend }) => {
  test.setTimeout(150_000);
  const { conversation, buyer, seller } = addConversation(backend);
  const stored = () => backend.db.messages.filter(({ conversationId }) => conversationId === conversation.id);
  const phones = await Promise.all(
    Object.entries({ Mua: buyer, Bán: seller }).map(async ([name, person], index): Promise<Phone> => {
      const page = await browser.newPage();
      const address = chatAddress(conversation, index + 1);
      // The clock has to be installed before the app loads for fastForward to reach the app's
      // timers.
      await page.clock.install();
      await signInPhone(page, backend, { person });
      await page.goto(address);
      const storedGuids = () => stored().flatMap(({ senderId, guid }) => (senderId === person.id ? [guid] : []));
      return { page, name, number: index + 1, address, storedGuids };
    }),
  );

  await Promise.all(phones.map(phone => writeAll(phone, backend)));
  await expect.poll(() => stored().length, { intervals: [100], timeout: 60_000 }).toBe(2 * MESSAGES_EACH);
  const storedOrder = stored().map(({ text, senderId }) => text ?? `${senderId === buyer.id ? 'Mua' : 'Bán'} photo`);
  for (const { name } of phones) {
    // Equality with the full list rules out a missing, doubled or misplaced message of this
    // writer.
    expect(storedOrder.filter(message => message.startsWith(name))).toEqual(writtenBy(name));
  }

  await Promise.all(
    phones.map(async (phone, index) => {
      // The last messages may still be on their way, and either writer's last may be too far up to be mounted.
      await expect(async () => {
        expect(await phone.page.getByText('Đang gửi...').count()).toBe(0);
        expect(await readAll(phone, phones[1 - index]!.name)).toEqual(storedOrder);
      }).toPass({ timeout: 45_000 });
      await phone.page.close();
    }),
  );
});

test('a refused text and a failed photo can be sent again after a restart', async ({ page, backend }) => {
  const { conversation, buyer } = addConversation(backend, 3);
  const retryButtons = button(page, 'Lỗi, gửi lại');
  await signInPhone(page, backend, { person: buyer });
  await page.goto(chatAddress(conversation));
  await expect(messageField(page)).toBeVisible({ timeout: 15_000 });

  // Locks the record after the chat has loaded, so the text can still be typed and is refused when
  // it is sent.
  conversation.status = 'LOCK';
  backend.faults.set('POST /private/image-upload/multiple-size', { status: 500 });
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Gửi ảnh').click();
  await (await chooser).setFiles(PHOTO);
  // The photo is on its way before the text is written, which fixes their order for the retries.
  await expect(page.getByText('Đang gửi...')).toBeVisible();
  await messageField(page).fill('Mình lấy nha');
  await button(page, 'Gửi').click();
  await expect(retryButtons).toHaveCount(2, { timeout: 15_000 });
  // The failed text must be in storage before the reload, or there would be nothing to send again.
  await page.waitForFunction(() => localStorage['persist:ChatReducer'].includes('Mình lấy nha'));

  conversation.status = undefined;
  backend.faults.clear();
  await page.goto(chatAddress(conversation));
  await expect(messageField(page)).toBeVisible({ timeout: 15_000 });
  await retryButtons.first().click();
  // The next click needs a single match, so the photo's retry button has to be gone first.
  await expect(retryButtons).toHaveCount(1);
  await retryButtons.click();

  await expect
    .poll(() => backend.db.messages.slice(-2), { timeout: 15_000 })
    .toMatchObject([{ messageType: 'IMAGE' }, { text: 'Mình lấy nha' }]);
  await expect(retryButtons).toHaveCount(0);
});
