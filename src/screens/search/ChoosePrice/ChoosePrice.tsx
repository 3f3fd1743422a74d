/*
 * Lets the user choose a price range by typing two bounds or pressing a preset. Typed bounds live
 * in local state until the apply button sends them, whereas a preset goes straight to the caller's
 * callback through the same delayed pick.
 */
import { useState } from 'react';

import { Close } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { usePick } from '@/hooks/navigation/usePick';
import type { PriceRange } from '@/models/ProductFilter';

import { ApplyButton } from '../parts/ApplyButton';
import { FormPage } from '../parts/FormPage';
import { exceedsUpperBound, formatBound, isReversed, parseBound, rangeOfPreset } from '../parts/priceRange';
import { PriceRangeInput } from '../parts/PriceRangeInput';

const CALLBACK_DELAY_MS = 350;

export function ChoosePrice() {
  const { fromPrice, toPrice, onCallBack } = useParams<'ChoosePrice'>();
  const leave = useLeave();
  const pick = usePick((picked: PriceRange) => onCallBack?.(picked), CALLBACK_DELAY_MS);
  const [range, setRange] = useState<PriceRange>({ fromPrice, toPrice });

  // A lower bound that passes the upper one clears it: with 3,000,000 as the upper bound, typing
  // 5,000,000 leaves the range open above. A typed upper bound is checked only on blur, because
  // its first digits are often below the lower bound.
  const typeLowerBound = (text: string) => {
    const typed = { ...range, fromPrice: parseBound(text) };
    setRange(exceedsUpperBound(typed) ? { ...typed, toPrice: undefined } : typed);
  };

  return (
    <FormPage
      title="Lọc theo giá"
      rightComponent={<Close onPress={leave} />}
      footer={<ApplyButton disabled={isReversed(range)} onPress={() => pick(range)} />}
    >
      <PriceRangeInput
        fromValue={formatBound(range.fromPrice)}
        toValue={formatBound(range.toPrice)}
        fromValueChange={typeLowerBound}
        toValueChange={text => setRange({ ...range, toPrice: parseBound(text) })}
        toValueBlur={() => isReversed(range) && setRange({ ...range, fromPrice: undefined })}
        onPress={preset => pick(rangeOfPreset(preset))}
      />
    </FormPage>
  );
}
