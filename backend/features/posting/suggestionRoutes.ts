/*
 * Suggests item names and hashtags while someone types, using the public items as the source. Both
 * routes compare texts in the form that `toSearchText` gives, so `tui coi h` finds "Túi cói Hội
 * An". Nothing is cached, so a new item counts from the next request.
 */
import { getSuggestName } from '@/services/posting/postingApis';
import { getSuggestionHashtagApi } from '@/services/product/productApis';

import type { Routes } from '../../core/backend';
import { list, page } from '../../core/responses';
import { route } from '../../core/route';
import { categoryPath } from '../products/categoryPath';
import { findItems } from '../products/findItems';
import { toSearchText } from '../products/text';

const MAX_NAME_SUGGESTIONS = 10;

const POPULAR_HASHTAGS = `#thanhly #donnha #chuyennha #chinhhang #conbaohanh #conmoi #fullbox #giare #giaotannoi
  #secondhand #vintage #dientu #dienthoai #laptop #mayanh #thoitrang #giaythethao #sneaker #tuixach #noithat #dogiadung
  #mevabe #dochoi #sachcu #xedap #xemay #cayxanh #sinhvien #tangkem #traodoi`.split(/\s+/);

export const suggestionRoutes: Routes = (app, { db }) => {
  route(app, getSuggestName, ({ query }) => {
    const prefix = toSearchText(query.prefix ?? '').trim();
    // Testing `prefix` first makes an empty one match nothing, since every string starts with an
    // empty string.
    const items = findItems(db, {}).filter(({ name }) => prefix && toSearchText(name).startsWith(prefix));
    // A `Map` keeps a repeated key in its first position but with its last value. As items come
    // newest first, a name is ranked by its newest item and carries the attributes of its oldest.
    const onePerName = [...new Map(items.map(item => [item.name, item])).values()];
    return list(
      onePerName.slice(0, MAX_NAME_SUGGESTIONS).map(({ name, appendInfo, categoryId }) => ({
        name,
        appendInfo: { ...appendInfo, subCate: categoryPath(db.categories, categoryId) },
      })),
    );
  });

  route(app, getSuggestionHashtagApi, ({ body }) => {
    const used = findItems(db, {}).flatMap(({ description }) => description.match(/#[\p{L}\d_]+/gu) ?? []);
    const keyword = toSearchText(String(body.keyword ?? ''));
    // The set removes repeats and keeps the popular hashtags ahead of the used ones.
    const tags = [...new Set([...POPULAR_HASHTAGS, ...used])].filter(tag => toSearchText(tag).startsWith(keyword));
    return page(tags, body, hashTag => ({ hashTag }));
  });
};
