/*
 * Shows a paged grid of buying requests, with chips that narrow it to a category, a link to the
 * rules and a help picture. `BoostSell` waits until the screen has settled before it mounts
 * `Content`, so the list and the analytics event start only then. `Content` owns the chosen
 * category and the paged source: a chip changes both, and the grid draws from the source. Whether
 * the help was seen is kept in the store, not in the component.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { BiddingModalHelp } from '@/components/bidding/BiddingModalHelp';
import { Header as CommonHeader, ShowError } from '@/components/CommonComponents';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { RootState } from '@/state/store';
import { BoostSellHelpAllTipAction } from '@/state/TooltipManagement/actions';
import { AppColors } from '@/theme/colors';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

import { BuyingRequestGrid } from './BuyingRequestGrid';
import { buyingRequests } from './buyingRequests';
import { ALL_CATEGORIES_ID, CategoryChipBar } from './CategoryChipBar';

/**
 * Shown for every failure of the list, whatever its cause.
 */
const LOST_CONNECTION = { status: 601, message: 'Lỗi internet, vui lòng kiểm tra kết nối' };

/** What neighbours want to buy, as suggestions of what to sell. */
export function BoostSell() {
  const isSettled = useIsSettled();
  return <SafeAreaView style={styles.screen}>{isSettled && <Content />}</SafeAreaView>;
}

function Content() {
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();
  const rulesId = useSelector((state: RootState) => state.AppConfigReducer.config.buyingRequestRule);
  const hasSeenHelp = useSelector((state: RootState) => state.TooltipManagement.boostSellHelpAllTip);
  // Held here and not in the chip bar, so the choice survives while an error replaces the grid
  // together with its chips.
  const [chosenId, setChosenId] = useState(ALL_CATEGORIES_ID);
  const source = usePagedList(buyingRequests, {});

  // `void` discards the result of the call, since React would take a returned value for the
  // effect's cleanup function.
  useEffect(() => void logEvent({ name: 'boost_sell_show' }), []);

  // Every press is logged, but only a different category reloads the list. The chip for all
  // categories has an id of its own, which is sent as an undefined `cateId`, meaning no
  // restriction.
  const choose = (id: number) => {
    logEvent({ name: 'boost_sell_click_cate', params: { cate: String(id) } });
    if (id !== chosenId) {
      setChosenId(id);
      source.refresh({ cateId: id === ALL_CATEGORIES_ID ? undefined : id });
    }
  };

  // The id comes from the app's config; as long as it is missing or 0, the press does nothing.
  const openRules = () => {
    if (rulesId) {
      logEvent({ name: 'boost_sell_click_help' });
      NavigationServices.push('ThreadDetail', { id: rulesId });
    }
  };

  // The help stays visible until closing it sets the flag in the store. Its close button keeps at
  // least 25 from the top: an inset of 47 moves it to 47, while one of 0 leaves it at 25.
  return (
    <>
      <CommonHeader
        title="Gợi ý bán đồ"
        right={[
          { id: 'rules', isIcon: true, nameIcon: 'info_outined', accessibilityLabel: 'Quy định', onHandle: openRules },
        ]}
      />
      {source.status === 'FAILURE' ? (
        <ShowError error={LOST_CONNECTION} onPress={() => source.refresh()} />
      ) : (
        <BuyingRequestGrid source={source} chipBar={<CategoryChipBar chosenId={chosenId} onChoose={choose} />} />
      )}
      <BiddingModalHelp
        visibleModal={!hasSeenHelp}
        img={ImagesAsset.img_help_boost_sell}
        styleClose={{ left: 8, top: Math.max(25, top) }}
        onPressClose={() => dispatch(BoostSellHelpAllTipAction(true))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
});
