/*
 * Loads the quick filters on mount and shows them as a row of chips; a tap hands the option to the
 * parent, which owns the selection. The row is rendered empty until the first result, and not at
 * all after a failure or an empty list, until a retry brings options.
 */
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button, Icon } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { useMount } from '@/hooks/lifecycle/useMount';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useFetchListingApi } from '@/hooks/requests/useFetchListingApi';
import { type QuickFilterOption, VOICE_FEED_CHIP_ID } from '@/models/QuickFilterOption';
import { getQuickFilterOptionsService } from '@/services/newsfeed/newsfeedService';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface QuickFilterChipsProps {
  selected?: QuickFilterOption;
  onItemPress: (option: QuickFilterOption) => void;
}

export const QuickFilterChips = memo(function QuickFilterChips({ selected, onItemPress }: QuickFilterChipsProps) {
  const { list, status, excute } = useFetchListingApi<[], QuickFilterOption>(getQuickFilterOptionsService);
  useMount(excute);
  // Refreshes are ignored while a request runs and after a success, so loaded chips aren't fetched
  // again.
  useAppEvent('HOMESCREEN_ON_NEWSFEED_REFRESH', () => status === 'FAILURE' && excute());

  // Stays true once set. A retry takes the status out of FAILURE, and without this flag the empty
  // row would come back for its duration.
  const [hasFailed, setFailed] = useState(false);
  // Setting state during render makes React render again at once, before anything is shown; the
  // check on hasFailed stops this from looping.
  if (status === 'FAILURE' && !hasFailed) {
    setFailed(true);
  }

  // Keeps its height during the first load, so that the items below don't jump.
  const isFirstLoad = !list && !hasFailed;
  if (!list?.length && !isFirstLoad) {
    return null;
  }
  return (
    <ScrollRow contentContainerStyle={styles.chips} keyboardShouldPersistTaps="handled" style={styles.row}>
      {list?.map(option => (
        <Chip key={option.id} option={option} isSelected={option.id === selected?.id} onPress={onItemPress} />
      ))}
    </ScrollRow>
  );
});

interface ChipProps {
  option: QuickFilterOption;
  isSelected: boolean;
  onPress: (option: QuickFilterOption) => void;
}

function Chip({ option, isSelected, onPress }: ChipProps) {
  const chip = { height: '32', title: option.name, buttonStyle: styles.chip, onPress: () => onPress(option) } as const;
  // The voice chip looks the same whether or not it is selected; the others switch between solid
  // and outline.
  return option.id === VOICE_FEED_CHIP_ID ? (
    <Button
      {...chip}
      buttonColor={AppColors.secondary_green}
      iconName={<Icon icon="notice" size="small" color={AppColors.primary_green} />}
      titleStyle={styles.voice}
    />
  ) : (
    <Button {...chip} type={isSelected ? 'solid' : 'outline'} aria-selected={isSelected} />
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, height: AppSpaces.S48 },
  chips: { gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
  chip: { borderColor: AppColors.tertiary_grey_2, borderWidth: 1, paddingHorizontal: AppSpaces.S12 },
  voice: { color: AppColors.primary_green, marginLeft: AppSpaces.S4 },
});
