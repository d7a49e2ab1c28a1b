import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Logo } from '@/components/list_items/base_row/logo';
import { BaseText } from '@/components/text/base_text';
import { FixedTextSize } from '@/components/text/text_size';
import { FONTS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { READOUT_ROOM } from './readout_style';

type Props = {
  /** URL of the product's icon. */
  icon: string;
  title: string;
  /** Main value of the card, such as the balance, shown below the title. */
  children: ReactNode;
  facts: ReactNode;
  /** Opacity of the values in `facts`. They are dimmed while a finger touches the chart. */
  opacity: SharedValue<number>;
};

/**
 * Card at the top of a wallet page. Shows the main value on the left and a list of additional values (`facts`) on the
 * right, such as the available balance and the price.
 */
export function HeaderCard({ icon, title, children, facts, opacity }: Props) {
  return (
    <FixedTextSize value>
      <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.card}>
        <View style={styles.half}>
          <View style={styles.title}>
            <Logo uri={icon} size={20} />
            <BaseText numberOfLines={1} style={styles.caption}>
              {title}
            </BaseText>
          </View>
          {children}
        </View>
        <Dimmed opacity={opacity} style={styles.facts}>
          {facts}
        </Dimmed>
      </Animated.View>
    </FixedTextSize>
  );
}

type DimmedProps = { opacity: SharedValue<number>; children: ReactNode; style?: object };

export function Dimmed({ opacity, children, style }: DimmedProps) {
  const dim = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[style, dim]}>{children}</Animated.View>;
}

export const Fact = ({ name, children }: { name: TextKey; children: ReactNode }) => (
  <View style={styles.fact}>
    <BaseText textKey={name} style={styles.quiet} />
    {children}
  </View>
);

/** Width of the longest name in the list on the right side of the card. */
const NAME_WIDTH = scaleFont(59);
/** Total width of the card's horizontal paddings, margins and gaps. */
const GAPS = scaleWidth(20 + 12 + 6 + 20);
/** Width available for each value in this list. A wider value would cut off the large number on the left side. */
export const FACT_ROOM = SIZES.WIDTH - READOUT_ROOM - NAME_WIDTH - GAPS;
export const factStyle = { ...TEXT.detail, fontFamily: FONTS.MEDIUM };

const styles = StyleSheet.create({
  card: { position: 'absolute', flexDirection: 'row', width: '100%', paddingHorizontal: scaleWidth(20) },
  half: { flex: 1, gap: scaleHeight(6), marginRight: scaleWidth(12) },
  title: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  caption: { ...TEXT.label, flexShrink: 1 },
  facts: { minWidth: '40%', gap: scaleHeight(7) },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleWidth(6) },
  quiet: { ...TEXT.detail, color: INK.quiet },
});
