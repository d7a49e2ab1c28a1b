import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { AmountInput } from '@/components/inputs/amount_input';
import { inputStyles } from '@/components/inputs/input_styles';
import { useField } from '@/components/inputs/use_field';
import { BaseText } from '@/components/text/base_text';
import { useTextGrowth } from '@/components/text/text_size';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { DraftField } from '@/services/trading/order_draft';
import { i18n, type Phrase, phrase } from '@/translations';
import type { DraftEdit } from './edit_draft';

type Props = {
  field: DraftField;
  edit: (change: DraftEdit) => void;
  /** Name of the field. Shown inside the empty field, and above the amount once there is one. */
  placeholder: Phrase;
  /** Amount without commas. */
  value: string;
  decimals?: number;
  /** True to add buttons for decreasing and increasing the amount. */
  hasSteps?: boolean;
  /** True to highlight the field, because other amounts are calculated from it. */
  highlighted?: boolean;
  /** Text below the field. */
  hint?: Phrase;
};

const MAX_LENGTH = 10;

/**
 * Height of the label, and height of the label and the amount together. The field multiplies both by the phone's text
 * size setting.
 */
const LABEL = TEXT.caption.lineHeight;
const LINES = LABEL + TEXT.label.lineHeight;
const AROUND_LINES = scaleHeight(13);

/** Input field for an amount in the order forms. */
export const OrderField = memo(function OrderField(props: Props) {
  const { field, edit, placeholder, value, decimals, hasSteps, highlighted, hint } = props;
  const [, common] = useField(placeholder);
  const growth = useTextGrowth();
  return (
    <View>
      <View style={[styles.box, { height: AROUND_LINES + growth * LINES }, highlighted && styles.leading]}>
        {hasSteps ? <Stepper field={field} edit={edit} name={placeholder} step={-1} /> : null}
        <View style={styles.input}>
          {value ? (
            <BaseText aria-hidden numberOfLines={1} textKey={placeholder} style={styles.label} />
          ) : null}
          <AmountInput
            {...common}
            accessibilityLabel={common.placeholder}
            autoComplete="off"
            decimals={decimals}
            isGrouped
            keyboardType={platformOS.isIOS ? 'decimal-pad' : 'numeric'}
            maxLength={MAX_LENGTH}
            onChangeText={(text) => edit({ field, text })}
            style={[
              inputStyles.field,
              styles.amount,
              value ? { paddingTop: growth * LABEL } : styles.placeholder,
            ]}
            value={value}
          />
        </View>
        {hasSteps ? <Stepper field={field} edit={edit} name={placeholder} step={1} /> : null}
      </View>
      {hint ? <BaseText textKey={hint} style={styles.hint} /> : null}
    </View>
  );
});

type StepperProps = Pick<Props, 'field' | 'edit'> & { name: Phrase; step: 1 | -1 };

const Stepper = memo(({ field, edit, name, step }: StepperProps) => (
  <IconButton
    label={phrase(`${i18n.t(step > 0 ? 'spoken:more' : 'spoken:less')}: ${i18n.t(name)}`)}
    type="ant"
    name={step > 0 ? 'plus' : 'minus'}
    size={14}
    color={COLORS.WHITE}
    onPress={() => edit({ field, step })}
  />
));

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(6),
    paddingHorizontal: scaleWidth(10),
    borderWidth: 1,
    borderRadius: scaleHeight(8),
    borderColor: COLORS.MARTINIQUE,
    backgroundColor: COLORS.PORT_GORE_LIGHT,
  },
  leading: { borderColor: COLORS.PICTON_BLUE },
  input: { flex: 1, alignSelf: 'stretch' },
  label: { ...TEXT.caption, position: 'absolute', top: scaleHeight(4), color: INK_ON_DARK.quiet },
  /**
   * Takes the input out of the page's layout. Otherwise, each key press would recalculate the layout of the whole page.
   */
  amount: {
    ...TEXT.label,
    position: 'absolute',
    width: '100%',
    height: '100%',
    borderBottomWidth: 0,
    color: COLORS.WHITE,
  },
  placeholder: { ...TEXT.caption },
  hint: { ...TEXT.caption, marginTop: scaleHeight(4), textAlign: 'right', color: INK_ON_DARK.quiet },
});
