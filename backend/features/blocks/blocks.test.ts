/*
 * Blocks and unblocks one person over the routes and checks how the product page reports it to
 * each side. The steps build on each other and share one backend.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

it('shows a block to both sides until it is toggled again', async () => {
  const [one, other] = backend.db.people;
  // Looks at the first item found for the seller, since the block flags are part of a product's
  // details.
  const view = async (viewer = one!, seller = other!) => {
    const { id } = backend.db.items.find(({ sellerId }) => sellerId === seller.id)!;
    const token = backend.signIn(viewer);
    return (await callBackend(backend, `GET /public/product/detail?productId=${id}`, { token })).data.product;
  };
  const toggle = (blockUserId: number) =>
    callBackend(backend, 'POST /private/block', { token: backend.signIn(one!), body: { blockUserId } });

  await toggle(other!.id);
  expect(await view()).toMatchObject({ isBlocked: true, blockedByOther: false });
  // With the roles swapped, the same single block shows up in the other flag.
  expect(await view(other, one)).toMatchObject({ isBlocked: false, blockedByOther: true });
  const blocking = await callBackend(backend, 'GET /private/block/blocking', { token: backend.signIn(one!) });
  expect(blocking.dataArray).toMatchObject([{ blockUserId: other!.id, fullname: other!.fullname }]);
  // The same request a second time lifts the block.
  await toggle(other!.id);
  expect(await view()).toMatchObject({ isBlocked: false, blockedByOther: false });
  expect(await toggle(one!.id)).toMatchObject({ status: 400 });
});
