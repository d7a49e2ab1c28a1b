/*
 * Lays out the form of the sending preview: a contact, an amount, two figures, a note and a
 * button. Amount and note are controlled from outside. Each edit goes up through `setValue` or
 * `setNote` and comes back as a prop, and the button only calls `confirm`. The contact, the value
 * below the amount and both figures come from `SAMPLE`, so they stay the same whatever the user
 * types.
 */
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase, type TextKey } from '@/translations';
import { SAMPLE } from './sample';

/**
 * `confirm` takes no arguments because the owner of these props already holds the amount and the
 * note. Both are plain text exactly as typed. The keyboard type only suggests which keys to show,
 * so the amount isn't guaranteed to be a number.
 */
type Props = {
  value: string;
  setValue: (value: string) => void;
  note: string;
  setNote: (note: string) => void;
  confirm: () => void;
};

const BTC = 'BTC';
const ETC = 'ETC';
/**
 * `toFixed(2)` makes this "0.00". It's only a placeholder: while the field is empty, `value` is
 * still an empty string and not zero.
 */
const EMPTY_AMOUNT = phrase((0).toFixed(2));

export const SendForm = ({ value, setValue, note, setNote, confirm }: Props) => (
  <View style={styles.form}>
    <View style={styles.line}>
      <Image accessible={false} source={images.avatar} style={styles.avatar} />
      <View style={styles.person}>
        <BaseText style={TEXT.row}>{SAMPLE.name}</BaseText>
        <View style={styles.line}>
          <Coin />
          <BaseText numberOfLines={1} style={styles.address}>
            {SAMPLE.address}
          </BaseText>
        </View>
      </View>
    </View>
    <View>
      <View style={styles.line}>
        <BaseText style={TEXT.heading}>{BTC}</BaseText>
        <BaseInput
          accessibilityLabel={i18n.t('spoken:amount_to_send', { symbol: BTC })}
          placeholder={EMPTY_AMOUNT}
          keyboardType={platformOS.isIOS ? 'decimal-pad' : 'numeric'}
          value={value}
          onChangeText={setValue}
          wrapperStyle={styles.amount}
        />
      </View>
      <BaseText style={styles.quiet}>{SAMPLE.value}</BaseText>
    </View>
    <Figure title="contacts:send.your_balance" />
    <Figure title="contacts:send.estimated_fee" />
    <BaseInput
      label="contacts:send.add_note"
      placeholder="contacts:send.note"
      value={note}
      onChangeText={setNote}
      wrapperStyle={styles.note}
    />
    <BaseButton
      gradient
      text={phrase(`${i18n.t('contacts:send.send')} ${ETC}`)}
      onPress={confirm}
      style={styles.button}
    />
  </View>
);

const Coin = () => <Image accessible={false} source={images.iconBitcoin} style={styles.coin} />;

/**
 * The outer `accessible` view joins label and amount into one element for screen readers. Without
 * it, they would be read as separate, unrelated texts.
 */
const Figure = ({ title }: { title: TextKey }) => (
  <View accessible style={[styles.line, styles.figure]}>
    <BaseText capitalize textKey={title} style={styles.quiet} />
    <View style={styles.line}>
      <Coin />
      <BaseText style={TEXT.row}>{SAMPLE.amount}</BaseText>
    </View>
  </View>
);

/**
 * Used for both width and height, so the picture stays square on every screen shape, and half of
 * it as the radius makes a circle. Mixing `scaleHeight` and `scaleWidth` here could produce an
 * oval.
 */
const AVATAR = scaleHeight(48);
const COIN = scaleHeight(20);

/**
 * `flexGrow` on the form and the automatic top margin on the button work together. In a tall sheet
 * the button takes up the free space above it and sits at the bottom. When the content is taller
 * than the sheet, only the normal gap remains.
 */
const styles = StyleSheet.create({
  form: { flexGrow: 1, gap: scaleHeight(24) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  person: { flex: 1, gap: scaleHeight(4) },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2 },
  coin: { width: COIN, height: COIN },
  address: { ...TEXT.detail, flex: 1, color: INK.quiet },
  amount: { flex: 1, width: 'auto' },
  quiet: { ...TEXT.detail, color: INK.quiet },
  figure: {
    justifyContent: 'space-between',
    paddingBottom: scaleHeight(12),
    borderBottomWidth: 1,
    borderBottomColor: COLORS.MYSTIC,
  },
  note: { marginTop: scaleHeight(14) },
  button: { marginTop: 'auto' },
});
