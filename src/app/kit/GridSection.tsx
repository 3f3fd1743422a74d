import { useEffect, useState } from 'react';

import type { GridItem } from '@/components/lists/MorvaniMasonryList';
import { ProductList } from '@/components/product/ProductList';
import { getNewsfeedService } from '@/services/newsfeed/newsfeedService';
import { NavigationServices } from '@/utils/NavigationServices';

const CELLS = 1000;

async function loadPictures(): Promise<GridItem[]> {
  const { dataArray = [] } = await getNewsfeedService({ limit: 200, offset: 0 });
  return dataArray.flatMap(({ items }) => items.flatMap(entry => (entry.type ? [] : [entry.data])));
}

/** A thousand items; a tap opens the pictures from there on. */
export default function GridSection() {
  const [items, setItems] = useState<GridItem[]>([]);
  useEffect(() => {
    loadPictures().then(pictures =>
      setItems(Array.from({ length: CELLS }, (_, id) => ({ ...pictures[id % pictures.length], id }))),
    );
  }, []);

  const open = ({ id }: GridItem) =>
    NavigationServices.push('ImagesZoomViewer', {
      imageUrls: items.map(({ thumbImage = '' }) => thumbImage),
      activeIndex: Number(id),
      title: 'Sofa da thật ba chỗ màu nâu bò, mua tháng 3, còn bảo hành hai năm tại cửa hàng',
    });
  return <ProductList images={items} imageOnPress={open} />;
}
