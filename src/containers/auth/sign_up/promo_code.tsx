/*
 * Switches between a button and a text field for the code, with a check mark once the code is
 * valid. The text, its validity and the change handler come from usePromoCode through the props.
 * The only state kept here is whether the user has pressed the button.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK } from '@/config/theme';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import type { usePromoCode } from './use_promo_code';

/**
 * Field for a promotion code. At first, only a button is visible, which opens the field. If a link has provided a code,
 * the field is visible at once.
 */
export function PromoCode({ typed, isValid, change }: ReturnType<typeof usePromoCode>) {
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    // Comes before the state change, which causes the layout change to be animated.
    animateLayout();
    setIsOpen(true);
  };

  // Either condition is enough to show the field. With a code from a link, typed is filled and the
  // button is skipped although isOpen is still false. After a press, isOpen keeps the field
  // visible while it is empty.
  if (!isOpen && !typed) {
    return (
      <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} onPress={open} style={styles.button}>
        <View style={styles.plus}>
          <Icons type="ant" name="plus" size={16} color={COLORS.PICTON_BLUE} />
        </View>
        <BaseText capitalize textKey="sign_up:add_promo" style={styles.label} />
      </TouchableOpacity>
    );
  }
  // The check mark is an icon without text, so it needs a label for screen readers.
  return (
    <View style={styles.field}>
      <BaseInput
        label="sign_up:promo_code_label"
        placeholder="sign_up:enter_promo_code"
        value={typed}
        onChangeText={change}
        maxLength={32}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
      >
        {isValid ? (
          <Icons
            type="feather"
            name="check"
            size={20}
            color={COLORS.TRADEWIND}
            accessibilityLabel={i18n.t('spoken:valid')}
            style={styles.check}
          />
        ) : null}
      </BaseInput>
    </View>
  );
}

/**
 * The button's minimum height of 44 isn't scaled, so it stays large enough to touch on small
 * screens. The radius of the plus sign's background is half its side, 15 of 30, which makes it a
 * circle.
 */
const styles = StyleSheet.create({
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: scaleWidth(10) },
  plus: {
    width: scaleHeight(30),
    height: scaleHeight(30),
    borderRadius: scaleHeight(15),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  label: { color: INK.link, fontFamily: FONTS.MEDIUM },
  field: { flex: 1 },
  check: { position: 'absolute', right: scaleWidth(4) },
});
