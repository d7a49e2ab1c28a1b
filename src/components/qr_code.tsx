import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { toQR } from 'toqr';
import { COLORS } from '@/config/theme';
import { i18n } from '@/translations';

/** Width of the white margin, in squares of the QR code. Some cameras don't recognise a code without a margin. */
const MARGIN = 4;

/** Shows a string as a QR code. */
export function QrCode({ value, size }: { value: string; size: number }) {
  const { side, squares } = useMemo(() => drawSquares(value), [value]);
  const width = side + 2 * MARGIN;
  return (
    <View
      accessible
      accessibilityLabel={i18n.t('spoken:qr_code')}
      accessibilityRole="image"
      style={styles.background}
    >
      <Svg width={size} height={size} viewBox={`${-MARGIN} ${-MARGIN} ${width} ${width}`}>
        <Path d={squares} fill={COLORS.BLACK} />
      </Svg>
    </View>
  );
}

/** Returns the dark squares of a QR code as one SVG path. Neighbours in the same row form one rectangle. */
function drawSquares(value: string) {
  const code = toQR(value);
  const side = Math.sqrt(code.length);
  let squares = '';
  for (let y = 0; y < side; y++) {
    for (let x = 0; x < side; x++) {
      const start = x;
      while (x < side && code[y * side + x]) x++;
      if (x > start) squares += `M${start} ${y}h${x - start}v1h${start - x}z`;
    }
  }
  return { side, squares };
}

const styles = StyleSheet.create({ background: { backgroundColor: COLORS.WHITE } });
