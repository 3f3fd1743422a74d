/*
 * Runs the form's reducer without rendering anything, to check its rules for attributes, hashtags
 * and photos. `after` builds a state from partial values and feeds it the given actions in order,
 * so each case reads as a start, some steps and a result.
 */
import type { Action } from '@reduxjs/toolkit';

import type { PostPhotoItem } from '@/models/PostDraft';

import { createItemForm, itemForm, type ItemValues } from './itemForm';

const { actions, reducer } = itemForm;
const after = (values: Partial<ItemValues>, ...steps: Action[]) =>
  steps.reduce(reducer, createItemForm({ generalInfo: {}, additionalInfo: {}, photos: [], ...values }));

const sneakers = { id: 120101, name: 'Sneaker' };
/**
 * Sneakers and heels both have a brand among their attributes, so switching between them shows
 * that a new id alone causes a reset.
 */
const heels = { id: 120203, name: 'Cao gót' };
const bags = { id: 30202, name: 'Túi xách' };
const good = { id: 3, name: 'Còn tốt' };

describe('attributes', () => {
  // These are the values that a reset returns to, and `entered` holds what was changed since.
  // `Vans` in a result therefore means reset, and `Nike` means kept.
  const shoes = { generalInfo: { category: sneakers }, additionalInfo: { brand: 'Vans', sound: 'old.m4a' } };
  const entered = actions.setAttributes({ brand: 'Nike', quality: good, sound: 'new.m4a' });
  const bag = { subCate: bags, brand: { name: 'Juno' }, width: { name: '35' }, condition: good };

  test.each([
    ['typing a name', actions.setName('Giày'), { id: 120101, brand: 'Nike', quality: good }],
    ['choosing the same category', actions.setCategory({ ...sneakers }), { id: 120101, brand: 'Nike', quality: good }],
    ['choosing another category', actions.setCategory(heels), { id: 120203, brand: 'Vans' }],
    [
      'picking a bag’s name',
      actions.pickName({ name: 'Túi', appendInfo: bag }),
      { id: 30202, brand: 'Juno', width: '35' },
    ],
    ['picking a name without a category', actions.pickName({ name: 'Túi' }), {}],
  ])('after %s, with the recording kept', (_, step, attributes) => {
    // The sound must be the new one even where the other attributes are reset.
    expect(after(shoes, entered, step).additionalInfo).toEqual({ ...attributes, sound: 'new.m4a' });
  });
});

test.each([
  ['Còn mới #tha', '#thanhly', 'Còn mới #thanhly '],
  ['Còn mới\r\n#', 'thanhly', 'Còn mới\r\n#thanhly '],
  ['#tha', '#thanhly', '#thanhly '],
  // Stored before descriptions had a limit.
  [`${'a'.repeat(1100)} #th`, '#thanhly', `${'a'.repeat(1100)} #th`],
])('a picked hashtag completes %j', (description, tag, completed) => {
  // The last case starts with 1100 + 4 = 1104 characters. The result is cut to that same length,
  // so the completion is lost but no stored text is.
  expect(after({ generalInfo: { description } }, actions.pickHashTag(tag)).generalInfo.description).toBe(completed);
});

describe('photos', () => {
  const stored: PostPhotoItem = { id: 'a', isCover: true, remoteSource: { status: 'UPLOADED', url: 'a.jpg' } };
  const running: PostPhotoItem = { id: 'b', remoteSource: { status: 'UPLOADING' } };

  test('take order and cover from the capture screen, and their upload state from the form', () => {
    // The list disagrees with the form on purpose: `a` claims to be uploading, and two photos
    // claim the cover. The first claim wins, and `a` stays uploaded.
    const returned = [{ id: 'c' }, { ...running, id: 'a', isCover: true }, { id: 'b', isCover: true }];
    expect(after({ photos: [running, { ...stored, isCover: false }] }, actions.replacePhotos(returned)).photos).toEqual(
      [{ id: 'c', isCover: false }, stored, { ...running, isCover: false }],
    );
  });

  test('a retry restarts only the failed uploads, and a deleted photo stays deleted', () => {
    const { photos } = after(
      { photos: [stored, running, { id: 'c', remoteSource: { status: 'ERROR' } }, { id: 'd' }] },
      actions.deletePhoto({ id: 'd' }),
      actions.setUploadState({ ...stored, id: 'd' }),
      actions.retryFailedPhotos(),
    );
    expect(photos).toEqual([stored, running, { id: 'c' }]);
  });
});
