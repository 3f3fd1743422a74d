/*
 * Shows the paged list of auctions from useMyBiddingList, which does the loading and refreshing,
 * and draws each one as a MyBiddingRow. Reaching the end asks the hook for the next page, and an
 * empty list offers a way to the auctions now running.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PickerPage } from '@/components/choices/PickerPage';
import { EmptyList } from '@/components/CommonComponents';
import { Back } from '@/components/DesignKit';
import { PagedList } from '@/components/lists/PagedList';
import { useLeave } from '@/hooks/navigation/useLeave';
import type { BiddingCartItem } from '@/services/bidding/biddingApis';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { AUCTION_ROW_HEIGHT_PX, auctionListStyles } from '../parts/AuctionCard';

import { MyBiddingRow } from './MyBiddingRow';
import { useMyBiddingList } from './useMyBiddingList';

/**
 * Kept outside the component so that the function stays the same between renders and gives the
 * list no cause to redraw its rows.
 */
const renderRow = (row: BiddingCartItem) => <MyBiddingRow row={row} />;

/** The auctions that the user has joined. */
export function MyBiddingList() {
  const leave = useLeave();
  const { bottom } = useSafeAreaInsets();
  const auctions = useMyBiddingList();
  // The list style is applied once there are rows, so the empty view is laid out without it. The
  // bottom inset is added to the padding, which lets the last row scroll clear of the system area.
  return (
    <PickerPage reachesBottom title="Mặt hàng bạn đấu giá" leftComponent={<Back onPress={leave} />}>
      <PagedList
        source={auctions}
        renderRow={renderRow}
        estimatedRowHeight={AUCTION_ROW_HEIGHT_PX}
        style={auctions.list.length > 0 && auctionListStyles.list}
        contentContainerStyle={{ paddingBottom: AppSpaces.S12 + bottom }}
        emptyView={
          <EmptyList
            title="DANH SÁCH TRỐNG"
            message="Chưa có mặt hàng đấu giá nào."
            buttonText="Xem các mặt hàng đang đấu giá"
            onPress={() => NavigationServices.navigate('BiddingListing')}
          />
        }
        ListFooterComponent={null}
        onEndReached={auctions.loadNext}
      />
    </PickerPage>
  );
}
