/*
 * Fills a product grid with a thousand cells made from a much smaller set of newsfeed pictures, to
 * try the list at length. Loading happens once after mounting, and the result is repeated until
 * the count is reached. Cell ids are array positions, and the tap handler depends on that.
 */
import { useEffect, useState } from 'react';

import type { GridItem } from '@/components/lists/MorvaniMasonryList';
import { ProductList } from '@/components/product/ProductList';
import { getNewsfeedService } from '@/services/newsfeed/newsfeedService';
import { NavigationServices } from '@/utils/NavigationServices';

const CELL_COUNT = 1000;

async function loadImages(): Promise<GridItem[]> {
  const { dataArray = [] } = await getNewsfeedService({ limit: 200, offset: 0 });
  // Entries with a truthy type are dropped; the others are unwrapped to their data, giving one
  // flat list.
  return dataArray.flatMap(({ items }) => items.flatMap(entry => (entry.type ? [] : [entry.data])));
}

/** A thousand items; a tap opens the image viewer at that item. */
export default function GridSection() {
  const [items, setItems] = useState<GridItem[]>([]);
  // The id is written after the spread so that it replaces the picture's own id, which would
  // repeat. With 150 pictures, cell 151 shows picture 1 and keeps id 151. With no pictures the
  // remainder is NaN, the spread adds nothing, and the cells hold just an id.
  useEffect(() => {
    loadImages().then(pictures =>
      setItems(Array.from({ length: CELL_COUNT }, (_, id) => ({ ...pictures[id % pictures.length], id }))),
    );
  }, []);

  // The id doubles as the index into imageUrls, so both must come from items in the same order. A
  // missing thumbImage becomes an empty string instead of being skipped, which keeps later
  // positions aligned.
  const open = ({ id }: GridItem) =>
    NavigationServices.push('ImagesZoomViewer', {
      imageUrls: items.map(({ thumbImage = '' }) => thumbImage),
      activeIndex: Number(id),
      title: 'Sofa da thật ba chỗ màu nâu bò, mua tháng 3, còn bảo hành hai năm tại cửa hàng',
    });
  return <ProductList images={items} imageOnPress={open} />;
}
