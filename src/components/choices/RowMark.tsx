import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The mark of a row that can be chosen. The whole row is the control, so its mark is only a picture. */
export const RowMark = ({ children }: { children: ReactNode }) => (
  <View aria-hidden style={styles.mark}>
    {children}
  </View>
);

const styles = StyleSheet.create({ mark: { pointerEvents: 'none' } });
