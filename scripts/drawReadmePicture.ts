// Puts screenshots of the app side by side for the README: `npm test -- web && npx tsx scripts/drawReadmePicture.ts`.
import { chromium, type Page } from '@playwright/test';
import sharp from 'sharp';

import { type Backend, startBackend } from '../backend/core/backend';
import { button, signInPhone } from '../e2e/phone';

import { findChromium } from './chromium.mjs';

const FILE = 'docs/app.webp';
const WIDTH_PX = 1800;
const SCREEN = { width: 390, height: 780 };
const ANIMATIONS_MS = 2000;

async function openSignedIn(page: Page, backend: Backend) {
  await signInPhone(page, backend, { person: backend.db.people[0] });
  await page.goto(`${backend.url}/phone/`);
  const unreadTooltip = page.getByText(/^Bạn có .* mới$/);
  await unreadTooltip.waitFor();
  await unreadTooltip.waitFor({ state: 'hidden' });
}

/** Each one navigates a fresh page to the screen to capture. */
const scenes: ((page: Page, backend: Backend) => Promise<void>)[] = [
  async (page, { url }) => {
    await page.goto(`${url}/phone/`);
    await button(page, 'Bắt đầu sử dụng').waitFor();
  },
  openSignedIn,
  async (page, backend) => {
    await openSignedIn(page, backend);
    await page.getByRole('tab', { name: /^Tin nhắn/ }).click();
    await button(page, /Từ Minh Khuê/).click();
  },
  async (page, backend) => {
    await openSignedIn(page, backend);
    await button(page, /^Khu vực:/).click();
    await button(page, 'Áp dụng').waitFor();
  },
  async (page, backend) => {
    await openSignedIn(page, backend);
    await page.getByRole('tab', { name: 'Cộng đồng' }).click();
  },
];

const frames = (screenshots: Buffer[]) => `
  <style>
    main { display: flex; gap: 40px; width: max-content; padding: 56px; border-radius: 40px; background: #fff3b8; }
    img { width: ${SCREEN.width}px; border: 10px solid #1d1d1f; border-radius: 40px; box-shadow: 0 16px 32px #32323233; }
  </style>
  <main>${screenshots.map(png => `<img src="data:image/png;base64,${png.toString('base64')}">`).join('')}</main>`;

async function draw() {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const screenshots = [];
  for (const scene of scenes) {
    const backend = await startBackend();
    const page = await browser.newPage({ viewport: SCREEN, deviceScaleFactor: 2, locale: 'vi-VN' });
    await scene(page, backend);
    await page.waitForLoadState('networkidle');
    await page.waitForTimeout(ANIMATIONS_MS);
    screenshots.push(await page.screenshot());
    await page.close();
    await backend.close();
  }

  const sheet = await browser.newPage({ viewport: { width: 2400, height: 1000 }, deviceScaleFactor: 2 });
  await sheet.setContent(frames(screenshots));
  const picture = await sheet.locator('main').screenshot({ omitBackground: true });
  await browser.close();
  const { size } = await sharp(picture).resize(WIDTH_PX).webp({ quality: 82, smartSubsample: true }).toFile(FILE);
  console.log(`${FILE}: ${Math.round(size / 1000)} kB`);
}

draw();
