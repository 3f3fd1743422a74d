/*
 * Shows a four-digit code as a row of boxes, while a single real text input, nearly transparent
 * and stretched over them, receives the typing. The parent owns the code: new text passes through
 * `readCode`, goes up through `onChange` and comes back as `code`, which fills both the boxes and
 * the input. Only the focus is kept here, to mark the box that the next digit will fill. The error
 * has a line of fixed height, so its appearance doesn't move the layout.
 */
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextInput } from '@/components/CommonComponents';
import { Row, Text } from '@/components/DesignKit';
import { errorProps, FieldError } from '@/components/inputs/fieldParts';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * The pattern in `readCode` repeats this number, so the two must change together.
 */
export const CODE_LENGTH = 4;

/** Extracts the code from the input's new text. A pasted code, alone or inside a message, replaces what was typed. */
function readCode(text: string, previous: string): string {
  // "12345678" after "1234" leaves "5678". Text that doesn't continue the previous code, as after
  // a deletion, is examined whole.
  const added = text.startsWith(previous) ? text.slice(previous.length) : text;
  // Without four digits in a row, spaces are dropped and the first four characters stay: "12345"
  // after "1234" adds only "5" and remains "1234".
  return /\d{4}/.exec(added)?.[0] ?? text.replace(/\s/g, '').slice(0, CODE_LENGTH);
}

interface OTPDigitBoxProps {
  digit?: string;
  isNext: boolean;
}

const OTPDigitBox = ({ digit, isNext }: OTPDigitBoxProps) => (
  <View style={[styles.box, isNext && styles.next]}>
    <Text style={styles.digit}>{digit}</Text>
  </View>
);

interface CodeEntryProps {
  code: string;
  error?: string;
  onChange: (code: string) => void;
  onFocus: () => void;
  onSubmit: () => void;
}

/** Digit boxes that mirror an invisible input laid over them. */
export function CodeEntry({ code, error, onChange, onFocus, onSubmit }: CodeEntryProps) {
  const [isFocused, setIsFocused] = useState(false);
  const errorId = useId();
  // With four digits entered the index stays at 3, so a full code keeps its last box marked.
  const next = Math.min(code.length, CODE_LENGTH - 1);
  return (
    <View style={styles.entry}>
      <View>
        <Row aria-hidden style={styles.boxes}>
          {Array.from({ length: CODE_LENGTH }, (_, index) => (
            <OTPDigitBox key={index} digit={code[index]} isNext={isFocused && index === next} />
          ))}
        </Row>
        <TextInput
          {...errorProps(error, errorId)}
          accessibilityLabel="Mã xác nhận"
          autoComplete="one-time-code"
          keyboardType="number-pad"
          onBlur={() => setIsFocused(false)}
          onChangeText={text => onChange(readCode(text, code))}
          onFocus={() => {
            setIsFocused(true);
            onFocus();
          }}
          onSubmitEditing={onSubmit}
          style={styles.field}
          value={code}
        />
      </View>
      <View style={styles.errorLine}>
        <FieldError nativeID={errorId} style={styles.error}>
          {error}
        </FieldError>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { alignItems: 'center', marginTop: AppSpaces.S24 },
  boxes: { gap: AppSpaces.S16 },
  box: {
    alignItems: 'center',
    borderBottomWidth: 2,
    borderColor: AppColors.tertiary_grey_2,
    height: AppSpaces.S50,
    width: AppSpaces.S48,
  },
  next: { borderColor: AppColors.black },
  digit: { fontSize: FSize.S32, fontWeight: '700' },
  field: {
    // Tiny text in the corner, so that any tap puts the cursor after the last digit.
    fontSize: 1,
    paddingBottom: AppSpaces.S48,
    height: '100%',
    // iOS doesn't deliver touches to fully transparent views.
    opacity: 0.02,
    position: 'absolute',
    width: '100%',
  },
  errorLine: { height: AppSpaces.S24, justifyContent: 'flex-end' },
  error: { fontSize: FSize.S14, marginLeft: 0, marginTop: 0 },
});
