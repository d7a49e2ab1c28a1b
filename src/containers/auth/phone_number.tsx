/*
 * Lets the user pick a country in a modal and type a phone number beside that country's dialling
 * code. The choice and the number live only in this component's state. Pressing the country row
 * opens the modal, and the picked entry updates both the country name and the code, which is drawn
 * over the left end of the phone field.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { BLUE_BADGE, GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { PhoneCountryModal } from '@/components/modals/phone_country_modal/phone_country_modal';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';

/** Page that asks for a phone number, but doesn't save it. Not used by any screen yet. */
export function PhoneNumber() {
  // Empty until the user picks a country, so the row shows its placeholder although the code
  // already reads "+1".
  const [country, setCountry] = useState('');
  const [code, setCode] = useState('+1');
  const [phone, setPhone] = useState('');
  // Set by the Pressable around the country field. The field inside can't be edited and ignores
  // touches, so the tap reaches the Pressable, which also gives screen readers the label and value
  // in place of the hidden field.
  const [modalIsVisible, setModalIsVisible] = useState(false);
  // Estimates the width of the code at 12.5 units per character. For "+1" that is 25, so the code
  // box is 43 wide and the input's left padding is 55, both before scaling. The padding stays 12
  // units larger than the box for longer codes too, which keeps the typed number clear of it.
  const codeWidth = code.length * 12.5;

  return (
    <KeyboardWrapper verticalOffset={0}>
      <BaseWrapper
        backButton
        bounces={false}
        gradientColors={[COLORS.WHITE, COLORS.CATSKILL_WHITE]}
        contentContainerStyle={styles.content}
      >
        <GradientIcon {...BLUE_BADGE} iconName="mobile_phone" iconSize={scaleHeight(26)} />
        <BaseText accessibilityRole="header" textKey="phone_number:title" style={headingStyles.title} />
        <BaseText textKey="phone_number:description" style={headingStyles.text} />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={i18n.t('phone_number:country_title')}
          accessibilityValue={{ text: country }}
          onPress={() => setModalIsVisible(true)}
          style={styles.country}
        >
          <View pointerEvents="none" aria-hidden>
            <BaseInput
              editable={false}
              label="phone_number:country_title"
              placeholder="phone_number:country_placeholder"
              value={country}
            >
              <View style={styles.arrow}>
                <Icons name="arrow_forward" size={14} color={COLORS.CADET_BLUE} />
              </View>
            </BaseInput>
          </View>
        </Pressable>
        <View>
          <BaseInput
            label="phone_number:phone_title"
            placeholder="phone_number:phone_placeholder"
            returnKeyType="done"
            value={phone}
            onChangeText={setPhone}
            style={{ paddingLeft: scaleWidth(codeWidth + 30) }}
          >
            <View pointerEvents="none" style={[styles.code, { width: scaleWidth(codeWidth + 18) }]}>
              <BaseText style={styles.codeText}>{code}</BaseText>
            </View>
          </BaseInput>
        </View>
      </BaseWrapper>
      <PhoneCountryModal
        isVisible={modalIsVisible}
        hide={() => {
          // Otherwise an open keyboard could remain on the page after the modal has gone.
          Keyboard.dismiss();
          setModalIsVisible(false);
        }}
        onPressCode={(picked) => {
          // Name and code change together, so that the code belongs to the country shown. Closing
          // the modal is left to `hide`.
          setCountry(picked.title);
          setCode(picked.code);
        }}
      />
    </KeyboardWrapper>
  );
}

/**
 * `arrow` and `code` are positioned absolutely and take up no room in their fields, which is why
 * the phone input needs its own left padding.
 */
const styles = StyleSheet.create({
  content: { paddingTop: SIZES.HEADER_TOP + scaleHeight(40), paddingBottom: aboveSystemBar(scaleHeight(30)) },
  country: { marginTop: scaleHeight(50), marginBottom: scaleHeight(30) },
  arrow: { position: 'absolute', right: 0 },
  code: {
    position: 'absolute',
    left: 0,
    alignItems: 'center',
    borderRightWidth: 1,
    borderRightColor: COLORS.MISCHKA,
  },
  codeText: TEXT.row,
});
