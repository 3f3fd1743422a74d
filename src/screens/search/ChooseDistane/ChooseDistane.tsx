/*
 * Edits a distance on a slider and hands it to the caller when the apply button is pressed. The
 * slider writes to local state only, so closing the page reports nothing.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PickerPage } from '@/components/choices/PickerPage';
import { Close, Icon, Row } from '@/components/DesignKit';
import { SliderDistance } from '@/components/locale/SliderDistance';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { AppSpaces } from '@/theme/sizes';

import { ApplyButton } from '../parts/ApplyButton';

export function ChooseDistane() {
  const { choose, onCallBack } = useParams<'ChooseDistane'>();
  const leave = useLeave();
  // The parameter only seeds the state, so a later change to it doesn't move the slider.
  const [distance, setDistance] = useState(choose);

  const apply = () => {
    // Leaving is tied to the hand-over: without a callback, a press has no effect and the page
    // stays open.
    if (onCallBack) {
      onCallBack(distance);
      leave();
    }
  };

  return (
    <PickerPage title="Phạm vi hiển thị" rightComponent={<Close onPress={leave} />}>
      <Row style={styles.row}>
        <Icon icon="poiUser" />
        <SliderDistance distance={distance} containerStyle={styles.slider} onValueChange={setDistance} />
        <Icon icon="routeDashed" />
      </Row>
      <ApplyButton onPress={apply} />
    </PickerPage>
  );
}

const styles = StyleSheet.create({
  row: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S32 },
  slider: { flex: 1, width: 'auto' },
});
