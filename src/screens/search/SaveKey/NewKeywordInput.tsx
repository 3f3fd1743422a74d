/*
 * Lets the user type a new alert keyword and add it with the keyboard's done key or the button.
 * The typed text is local state, seeded from `prefill`; `existing` decides whether it may be
 * added, and an accepted keyword leaves through `onAdd`, after which the field is emptied.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, InputTitle } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { MAX_ALERT_LENGTH, toAlertKeyword } from '../parts/alertKeyword';

interface NewKeywordInputProps {
  /** Fills the field whenever this object changes. */
  prefill: { keywords?: string };
  existing: string[];
  onAdd: (keyword: string) => void;
}

export function NewKeywordInput({ prefill, existing, onAdd }: NewKeywordInputProps) {
  const [text, setText] = useState(toAlertKeyword(prefill.keywords ?? ''));
  const [usedPrefill, setUsedPrefill] = useState(prefill);
  // Compared by identity while rendering, so no effect is needed. Storing the new object first
  // ends the comparison; without that the component would render again without end. A prefill that
  // gives no keyword keeps the text already typed.
  if (prefill !== usedPrefill) {
    setUsedPrefill(prefill);
    setText(toAlertKeyword(prefill.keywords ?? '') || text);
  }
  // Capitals don't count but spaces do: beside 'ABC', 'abc' is refused and 'abc ' is accepted.
  const isDuplicate = !!text && existing.some(keyword => keyword?.toLowerCase() === text.toLowerCase());

  const add = () => {
    // A refused text stays in the field, so that it can be corrected.
    if (text && !isDuplicate) {
      onAdd(text);
      setText('');
    }
  };

  return (
    <View>
      <InputTitle
        title="Thêm từ khoá"
        autoCapitalize="none"
        maxLength={MAX_ALERT_LENGTH}
        returnKeyType="done"
        value={text}
        isValid={!isDuplicate}
        inValidMessage="Bạn đã có từ khoá này rồi!"
        style={styles.input}
        onChangeText={setText}
        onSubmitEditing={add}
      />
      <TouchableDebounce
        accessibilityLabel="Thêm"
        hitSlop={HitSlop}
        style={styles.add}
        onPress={add}
        {...keepFocusProps}
      >
        <Icon icon="add_circle" color={text ? AppColors.black : AppColors.tertiary_grey_2} />
      </TouchableDebounce>
    </View>
  );
}

const styles = StyleSheet.create({
  input: { paddingRight: AppSpaces.S48 },
  add: { position: 'absolute', right: AppSpaces.S12, top: AppSpaces.S24 },
});
