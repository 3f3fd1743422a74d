/*
 * Follows one feedback message from sending through the desk's answer to being read, and checks
 * the unread count at each stage. The single test uses id 1 throughout, so it relies on a backend
 * without earlier feedback.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

it('counts an answer as unread until the sender has seen it, and shows it to nobody else', async () => {
  const [lan, huy] = backend.db.people;
  const token = backend.signIn(lan!);
  const call = (request: string, body?: object) => callBackend(backend, request, { token, body });
  const unread = async () => (await call('GET /private/profile/getReddotStatus')).data.feedbackNumber;
  const markRead = () => call('POST /private/feedback/mark-read-feedback', { feedbackId: 1 });

  expect(await call('POST /private/feedback', { message: ' ' })).toMatchObject({ status: 400 });
  await call('POST /private/feedback', { message: 'Chữ hơi nhỏ' });
  // Marking it as read before there is an answer must not hide the later one: the count still
  // rises to 1 below.
  await markRead();
  expect(await unread()).toBe(0);

  expect(await call('GET /desk/feedback')).toMatchObject({ 0: { id: 1, text: 'Chữ hơi nhỏ' } });
  await call('POST /desk/feedback/1', { action: 'Answer' });
  expect(await unread()).toBe(1);
  const [row] = (await call('GET /private/feedback?limit=10&offset=0')).dataArray;
  expect(row.responseFeedbackContent).toMatch(/^Cảm ơn/);
  expect(row.userReadFeedbackAt).toBeUndefined();

  await markRead();
  expect(await unread()).toBe(0);
  // Uses another user's session to check that the list contains only the sender's own feedback.
  const others = await callBackend(backend, 'GET /private/feedback', { token: backend.signIn(huy!) });
  expect(others.dataArray).toEqual([]);
});
