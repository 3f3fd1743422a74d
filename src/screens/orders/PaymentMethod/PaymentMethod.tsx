/*
 * Shows the payment methods that are named both by the remote content block and by the route's
 * `arrayType`, and hands one back to the opener. The block is loaded and filtered first; the page
 * then shows the cards, an error with a retry, or a loading view. A pressed card and the page's
 * back control both go through `choose`.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Loading, ShowError } from '@/components/CommonComponents';
import { SlateViewer } from '@/components/text/SlateViewer';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useFetchApi } from '@/hooks/requests/useFetchApi';
import type { PaymentMethodType } from '@/models/OrderStep';
import type { SlateValue } from '@/models/SlateValue';
import { loadContentBlock } from '@/services/remoteConfig/loadContentBlock';
import { KEY_DATA_PAYMENT_METHOD } from '@/services/remoteConfig/remoteConfig';
import { unusableAnswer } from '@/services/unusableAnswer';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { OrderPage } from '../parts/OrderPage';

import { PaymentMethodCard, type PaymentMethodOption } from './PaymentMethodCard';

interface PaymentMethodBlock {
  titleNote?: SlateValue;
  paymentList: PaymentMethodOption[];
}

/**
 * The block decides order and texts, `offered` only membership: PAY_ALL, DEPOSIT offered against a
 * block of DEPOSIT, null, PAY_ALL gives DEPOSIT, PAY_ALL. An empty `offered` gives an empty list,
 * not an error.
 */
async function loadOfferedMethods(offered?: PaymentMethodType[]): Promise<PaymentMethodBlock> {
  const { titleNote, paymentList } = await loadContentBlock<PaymentMethodBlock>(KEY_DATA_PAYMENT_METHOD);
  if (!offered || !Array.isArray(paymentList)) {
    throw unusableAnswer();
  }
  // The block is parsed JSON and can hold null entries that the declared type doesn't admit, hence
  // `option?.type`.
  return { titleNote, paymentList: paymentList.filter(option => option?.type && offered.includes(option.type)) };
}

/** Lets the buyer choose between a deposit and paying in full. */
export function PaymentMethod() {
  const { arrayType, typeChoose, onCallBack } = useParams<'PaymentMethod'>();
  const leave = useLeave();
  const { result: block, error, excute: load } = useFetchApi(loadOfferedMethods);
  useEffect(() => load(arrayType), [load, arrayType]);

  // Going back passes the earlier `typeChoose`, so the opener keeps its choice, or gets undefined
  // if there was none.
  const choose = (type?: PaymentMethodType) => {
    leave();
    onCallBack?.(type);
  };

  return (
    <OrderPage title="Hình thức thanh toán" onBack={() => choose(typeChoose)}>
      {block ? (
        <ScrollView contentContainerStyle={styles.list}>
          {!!block.titleNote && (
            <View style={styles.note}>
              <SlateViewer document={block.titleNote} />
            </View>
          )}
          {block.paymentList.map((option, index) => (
            <PaymentMethodCard
              key={index}
              option={option}
              isChosen={option.type === typeChoose}
              onPress={() => choose(option.type)}
            />
          ))}
        </ScrollView>
      ) : error ? (
        <ShowError error={error} onPress={() => load(arrayType)} />
      ) : (
        <Loading />
      )}
    </OrderPage>
  );
}

const styles = StyleSheet.create({
  list: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  note: { backgroundColor: AppColors.secondary_yellow, borderRadius: AppSpaces.S16, padding: AppSpaces.S16 },
});
