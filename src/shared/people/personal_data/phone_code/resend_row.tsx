import { useEffect, useReducer } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { FONTS, HIT_SLOP, INK, TEXT } from '@/config/theme';
import { alert } from '@/platform/alert';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';

type Props = {
  /** Time in ms since 1970 from which the user can request another code. */
  resendFrom: number;
  resend: () => void;
};

/** Button for users who haven't received a code. Shows a countdown until they can request another. */
export function ResendRow({ resendFrom, resend }: Props) {
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);
  // Calculate the remaining time from the clock, because timers stop while the phone sleeps.
  const timeRemaining = Math.max(0, Math.ceil((resendFrom - Date.now()) / 1000));
  const isWaiting = timeRemaining > 0;
  useEffect(() => {
    if (!isWaiting) return;
    const ticking = setInterval(tick, 1000);
    return () => clearInterval(ticking);
  }, [isWaiting]);

  const confirmResend = () => {
    Keyboard.dismiss();
    alert('', i18n.t('verification_code:resend_code'), [
      { text: i18n.t('common:cancel'), style: 'cancel' },
      { text: i18n.t('verification_code:resend'), onPress: resend },
    ]);
  };
  return (
    <View style={styles.row}>
      <BaseText textKey="verification_code:footer_title" style={styles.text} />
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isWaiting}
        hitSlop={HIT_SLOP.MEDIUM}
        onPress={confirmResend}
      >
        <BaseText style={[styles.text, isWaiting ? null : styles.link]}>
          {isWaiting
            ? i18n.t('verification_code:footer_button_disabled', { timeRemaining })
            : i18n.t('verification_code:resend')}
        </BaseText>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: scaleWidth(8),
    minHeight: Math.max(44, scaleHeight(44)),
  },
  text: { ...TEXT.label, color: INK.quiet, fontVariant: ['tabular-nums'] },
  link: { color: INK.link, fontFamily: FONTS.SEMI },
});
