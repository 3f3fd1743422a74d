/*
 * Lets the user pick one of their own items, shown two to a row. The paged list holds single
 * products, and they are paired just for drawing, so offsets and limits still count products. A
 * press on an item hands it to the callback from the route's params and closes the screen.
 */
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { Close, Header, Row, Text, Title } from '@/components/DesignKit';
import { Page } from '@/components/layout/Page';
import { PagedList } from '@/components/lists/PagedList';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ShareableProduct as Product } from '@/models/products';
import { getShareableProductsService } from '@/services/product/productServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppSpaces, FSize } from '@/theme/sizes';

import { ShareableProductItem } from './ShareableProductItem';

/**
 * An estimate for the list, for a row that holds a pair of items.
 */
const ROW_HEIGHT_PX = 320;

const productList = createPagedList<Product>({
  types: '@@ShareableProduct/',
  limit: 20,
  keyOf: ({ id }) => id,
  service: getShareableProductsService,
});

/**
 * Each even index starts a pair and each odd one gives an empty array, which flatMap drops. Five
 * products give rows of 2, 2 and 1, and an empty list gives no rows.
 */
const pairUp = (products: Product[]) =>
  products.flatMap((_, index) => (index % 2 ? [] : [products.slice(index, index + 2)]));
/**
 * pairUp makes no empty pair, so there is a first item. A lone last item keeps its row's key when
 * the next page brings it a partner.
 */
const keyOfPair = ([first]: Product[]) => first!.id;

/** Picks one of the user's own items to go with a comment. */
export function ShareableProduct() {
  const { selectedId, callback } = useParams<'ShareableProduct'>();
  const leave = useLeave();
  const products = usePagedList(productList, {});

  // The ids are compared as strings, since a route may carry one as text. With no selectedId the
  // comparison is against "undefined", which matches no numeric id.
  const renderPair = useCallback(
    (pair: Product[]) => (
      <Row alignItems="flex-start" style={styles.pair}>
        {pair.map(product => (
          <ShareableProductItem
            key={product.id}
            data={product}
            selected={String(product.id) === String(selectedId)}
            onSelect={() => {
              // The product is handed over before the screen closes. The callback is optional;
              // without it a press just closes the screen.
              callback?.(product);
              leave();
            }}
          />
        ))}
      </Row>
    ),
    [selectedId, callback, leave],
  );

  // The spread keeps the paging state of the products, while list and keyOf are replaced together,
  // because the rows are now pairs. With a limit of 20, a full page makes 10 rows. The error view
  // for a further page is turned off, so scrolling to the end again is the way to retry one that
  // failed.
  return (
    <Page>
      <Header
        hideBottomSeparator
        centerComponent={<Title>Mặt hàng của bạn</Title>}
        rightComponent={<Close onPress={leave} />}
      />
      <PagedList
        ListHeaderComponent={
          products.list.length ? (
            <Text style={styles.hint}>
              Bạn chỉ có thể chọn những mặt hàng đang bán trong quận/huyện này để chia sẻ.
            </Text>
          ) : null
        }
        emptyView={
          <EmptyList
            emptyImage={ImagesPNG.box_empty}
            message="Không có mặt hàng cũ nào của bạn được đăng bán."
            messageStyle={styles.centred}
            title="Không có mặt hàng đang bán"
            titleStyle={styles.centred}
          />
        }
        estimatedRowHeight={ROW_HEIGHT_PX}
        loadMoreErrorView={null}
        loadingMoreView={null}
        loadingView={null}
        refreshControlProps={null}
        renderRow={renderPair}
        source={{ ...products, list: pairUp(products.list), keyOf: keyOfPair }}
        onEndReached={products.loadNext}
      />
    </Page>
  );
}

/**
 * In hint, marginTop overrides margin for the top side alone. The gap in pair parts the two items
 * of a row, and its bottom margin parts the rows.
 */
const styles = StyleSheet.create({
  hint: {
    fontSize: FSize.S12,
    fontWeight: '500',
    margin: AppSpaces.S16,
    marginTop: AppSpaces.S4,
    textAlign: 'center',
  },
  pair: { gap: AppSpaces.S16, marginBottom: AppSpaces.S24, marginHorizontal: AppSpaces.S16 },
  centred: { textAlign: 'center' },
});
