/*
 * Follows one phone through a conversation of 90 numbered texts, in which #1 is the newest. It
 * opens at the bottom, loads older pages by scrolling up, must stay put when the seller writes
 * meanwhile, and returns to the bottom when the buyer writes.
 */
import type { Page } from '@playwright/test';

import { postMessage } from '../backend/features/chat/messages';

import { addConversation, chatAddress, messageField } from './conversation';
import { button, callsTo, expect, signInPhone, test } from './phone';

const HISTORY = '/private/chat/chat-detail-history';

/**
 * The space after the number keeps #9 from matching #90.
 */
const numbered = (page: Page, number: number) => page.getByText(new RegExp(`^#${number} `));

test('a long conversation opens at its newest message and keeps its place while it grows', async ({
  page,
  backend,
}) => {
  const { conversation, buyer, seller } = addConversation(backend, 90);
  const sellerWrites = (text: string) =>
    postMessage(backend, conversation, { messageType: 'TEXT', senderId: seller.id, text });
  await signInPhone(page, backend, { person: buyer });
  await page.goto(chatAddress(conversation));
  await expect(messageField(page)).toBeVisible();
  await expect(numbered(page, 1)).toBeInViewport({ ratio: 1 });

  sellerWrites('Bạn còn đó không?');
  await expect(page.getByText('Bạn còn đó không?')).toBeInViewport({ ratio: 1 });

  // Wheel events go to whatever is under the mouse, so it must be over the list.
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -1500);
    await expect(numbered(page, 90)).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });
  await expect(numbered(page, 1)).toHaveCount(0);
  // The offset counts the messages already held: four pages of 20 plus the seller's new one make
  // 81, which leaves #81 to #90.
  expect(callsTo(backend, HISTORY).at(-1)!.query).toMatchObject({ limit: '20', offset: '81' });

  await page.mouse.wheel(0, 300);
  await expect(numbered(page, 90)).not.toBeInViewport();
  const before = await numbered(page, 85).boundingBox();
  sellerWrites('Mình chờ bạn nha.');
  // Staying still gives no event to wait for, so the list gets a moment in which it could move.
  await page.waitForTimeout(300);
  expect(await numbered(page, 85).boundingBox()).toEqual(before);

  await messageField(page).fill('Mình đây');
  await button(page, 'Gửi').click();
  await expect(page.getByText('Mình đây')).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('Mình chờ bạn nha.')).toBeInViewport();
});
