/*
 * Asks for a phone number, with the area code in a button beside the input. Both values belong to
 * the parent and change through `change`; the step itself only remembers whether an error may be
 * shown. The validator runs during render on the area code and digits joined together, so its
 * message follows the current props.
 */
import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { Question } from '@/components/text/question';
import { QOVA_CONFIG } from '@/config/qova_config';
import { COLORS, HIT_SLOP, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { getPhoneValidationError } from '@/services/validators';
import { stepStyles } from '../page/step_styles';

type Props = {
  areaCode: string;
  phoneDigits: string;
  /**
   * Gets one of the two fields at a time, so the parent has to merge it into its answers.
   */
  change: (answers: { areaCode?: string; phoneDigits?: string }) => void;
};

/**
 * Returns the URL of Canada's flag. The phone field always shows this flag, because only Canadian phone numbers are
 * accepted.
 */
const getCountryIcon = () => QOVA_CONFIG.products.find(({ symbol }) => symbol === 'CAD')?.iconMobile;

/**
 * Focusing the input hides the error while the user types, and leaving it allows the error again.
 * For example, the digits "416 555" from an earlier visit start with `isLeft` true, so "+1416 555"
 * is validated on the first render. An empty field starts with false and gets an empty message
 * until it loses focus.
 */
export function PhoneStep({ areaCode, phoneDigits, change }: Props) {
  /** True if the phone field may show an error: after it has lost focus, or if it was filled in on an earlier visit. */
  const [isLeft, setIsLeft] = useState(phoneDigits !== '');
  // Undefined if no product has the symbol "CAD" or if that product has no icon. The row then
  // shows the area code alone.
  const icon = getCountryIcon();
  return (
    <View>
      <Question textKey="verify_identity:phone_number_header" style={stepStyles.title} />
      <View style={styles.row}>
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={HIT_SLOP.REGULAR}
          onPress={() => change({ areaCode: '+1' })}
          style={styles.code}
        >
          {icon ? <Image source={{ uri: icon }} style={styles.icon} /> : null}
          <BaseText style={styles.text}>{areaCode}</BaseText>
        </TouchableOpacity>
        <View style={styles.number}>
          <BaseInput
            label="verify_identity:phone_number"
            placeholder=""
            value={phoneDigits}
            onChangeText={(text) => change({ phoneDigits: text })}
            onFocus={() => setIsLeft(false)}
            onBlur={() => setIsLeft(true)}
            errorMessage={isLeft ? getPhoneValidationError(areaCode + phoneDigits) : ''}
            keyboardType="phone-pad"
            autoComplete="tel-national"
            returnKeyType="done"
            isOnDark
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The row is aligned to the top, so an error message that makes the input taller doesn't move the
 * area code down.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleWidth(14) },
  code: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8), height: scaleHeight(42) },
  icon: { width: scaleHeight(24), height: scaleHeight(24), borderRadius: scaleHeight(12) },
  text: { ...TEXT.title, color: COLORS.WHITE },
  number: { flex: 1 },
});
