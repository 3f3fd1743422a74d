/*
 * Times the way from a press on a feed card to the item's photo and price, for a first item and
 * then for a second one in the same page. The second shows what remains once the item screen has
 * been opened before. The same function serves as warm-up, so the backend has already served these
 * items when the rounds begin.
 */
import { addItems, signInPhone } from '../../e2e/phone';
import { part, type Subject } from '../part';
import { onSlowPhone } from '../slowPhone';

/** Runs in the page. Presses a card, and resolves with the time until the full-size photo and the price are drawn. */
async function openCard(cardNumber: number) {
  const nextFrame = () => new Promise(requestAnimationFrame);
  // The space after the number keeps #1 from matching #12.
  const card = Array.from(document.querySelectorAll<HTMLElement>('[role=button]')).find(({ textContent }) =>
    textContent.includes(`#${cardNumber} `),
  )!;
  // Needs all three: a loaded full-size photo, no loading sign, and a price or the word for a
  // negotiable one.
  const isShown = () =>
    document.querySelector<HTMLImageElement>('img[src*="/ex-lg/"]')?.naturalWidth &&
    !document.querySelector('[aria-label="Đang tải ảnh"]') &&
    /\d đ|Thương lượng/.test(document.getElementById('root')!.textContent);

  const pressedAt = performance.now();
  card.click();
  do {
    await nextFrame();
  } while (!isShown());
  // One more frame lets what was just found be painted.
  await nextFrame();
  return performance.now() - pressedAt;
}

/** Runs in the page. Gives the user a moment to look, in which the app finishes its background work. */
const look = () => new Promise<void>(resolve => setTimeout(resolve, 3000));

const goBack = () => document.querySelector<HTMLElement>('[aria-label="Quay lại"]')!.click();

const measure = ({ browser, backend }: Subject) =>
  onSlowPhone(browser, async phone => {
    await signInPhone(phone, backend);
    await phone.open(`${backend.url}/phone/`);
    await phone.waitForText('#2 ');

    const open = async (cardNumber: number) => {
      // Comes before both clocks, so background work left by the last screen isn't charged to this
      // one.
      await phone.evaluate(look);
      const cpuBefore = await phone.cpuMs();
      const wallMs = await phone.evaluate(openCard, cardNumber);
      const cpuMs = (await phone.cpuMs()) - cpuBefore;
      await phone.evaluate(goBack);
      return { wallMs, cpuMs };
    };
    // Properties are evaluated in order, so card 2 is opened only after the return from card 1.
    return { first: await open(1), next: await open(2) };
  });

export const item = part({
  title: "From the press on a card to the item's first photo and price",
  rounds: 5,
  order: 'inTurns',
  prepare: backend => addItems(backend, 24),
  warmUp: measure,
  measure,
  lines: [
    { label: 'First item, ms', value: r => r.first.wallMs, atMost: 500 },
    { label: '  CPU ms', value: r => r.first.cpuMs },
    { label: 'Next item, ms', value: r => r.next.wallMs, atMost: 500 },
    { label: '  CPU ms', value: r => r.next.cpuMs },
  ],
});
