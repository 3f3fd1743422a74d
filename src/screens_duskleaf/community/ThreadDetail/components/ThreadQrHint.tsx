/*
 * Draws a thread's link as a QR code beside a short invitation, or nothing if the link is missing
 * or empty.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { toQR } from 'toqr';

import { Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** Invites people to scan the thread's link from this screen. */
export function ThreadQrHint({ link }: { link?: string }) {
  return link ? (
    <Row bg={AppColors.secondary_green} justifyContent="center" style={styles.band}>
      <QrCode text={link} />
      <Text style={styles.hint}>{'Quét mã QR\nđể xem nội dung tin.'}</Text>
    </Row>
  ) : null;
}

function QrCode({ text }: { text: string }) {
  // The modules arrive as one flat list, row by row, so the side is the root of its length: 441
  // modules make 21 by 21. Memoized, as the path is rebuilt only for another text.
  const { side, path } = useMemo(() => {
    const modules = toQR(text);
    const side = Math.sqrt(modules.length);
    const squares = Array.from(modules, (isDark, index) => {
      // With side 21, index 23 is x 2, y 1, and a dark module there becomes `M2 1H3V2H2Z`.
      const [x, y] = [index % side, Math.floor(index / side)];
      return isDark ? `M${x} ${y}H${x + 1}V${y + 1}H${x}Z` : '';
    });
    return { side, path: squares.join('') };
  }, [text]);

  // The view box counts in modules, so a code of any side fills the same square.
  return (
    <Svg height={AppSpaces.S40} viewBox={`0 0 ${side} ${side}`} width={AppSpaces.S40}>
      <Path d={path} fill={AppColors.primary_green} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  band: { gap: AppSpaces.S16, padding: AppSpaces.S8 },
  hint: { color: AppColors.primary_green },
});
