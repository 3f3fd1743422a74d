import { wait } from '@/testing/time';

import { askForConsent } from './consentWindow';

const PAGE = 'http://backend.test';
const consent = { id: '1' };

type Listener = (event?: object) => void;

let listeners: [type: string, Listener][];
const popup = { closed: false, close: jest.fn() };
const open = jest.fn();

beforeEach(() => {
  listeners = [];
  popup.close.mockClear();
  popup.closed = false;
  open.mockReset().mockReturnValue(popup);
  Object.assign(globalThis.window, {
    open,
    location: { origin: 'http://app.test' },
    addEventListener: (type: string, listener: Listener) => listeners.push([type, listener]),
    removeEventListener: (_: string, listener: Listener) =>
      (listeners = listeners.filter(([, other]) => other !== listener)),
  });
});

const fire = (type: string, event?: object) =>
  listeners.filter(([other]) => other === type).forEach(([, listener]) => listener(event));
const postFromPopup = (data: object, from: object = {}) =>
  fire('message', { source: popup, origin: PAGE, data, ...from });

test('only accepts messages from the opened window', async () => {
  const result = askForConsent('google');
  expect(open.mock.calls[0][0]).toBe(`${PAGE}/consent/google?app=http%3A%2F%2Fapp.test`);
  const forged = { type: 'morvani/consent', consent: { id: '2' } };
  postFromPopup(forged, { source: {} });
  postFromPopup(forged, { origin: 'http://elsewhere.test' });
  postFromPopup({ type: 'morvani/link' });
  expect(popup.close).not.toHaveBeenCalled();
  postFromPopup({ type: 'morvani/consent', consent });
  expect(await result).toBe(consent);
  expect(popup.close).toHaveBeenCalled();
  expect(listeners).toEqual([]);
});

test('closing the window cancels; an error or a blocked popup rejects', async () => {
  const closed = askForConsent('google');
  popup.closed = true;
  await wait(1000);
  expect(await closed).toBeUndefined();

  const failed = askForConsent('google');
  postFromPopup({ type: 'morvani/consent', error: 'Broken' });
  await expect(failed).rejects.toThrow('Broken');

  open.mockReturnValue(null);
  await expect(askForConsent('google')).rejects.toThrow('chặn cửa sổ');
});

test('the popup closes when the app unloads', () => {
  void askForConsent('google');
  fire('pagehide');
  expect(popup.close).toHaveBeenCalled();
});
