/*
 * Draws a price alert as a card with two separate touch areas: a row that opens the alert and a
 * button that removes it. The instrument's symbol is resolved to a product and a currency, which
 * supply the logo, the name and the currency note. `conditionText` turns the label, type and value
 * into the title, and the creation time becomes a relative time in the subtitle.
 */
import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PriceMovementConditionType } from '@/api/enums/price_alerts';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { type AnyText, i18n, phrase } from '@/translations';
import { orDash } from '@/utils/or_dash';
import { IconButton } from '../../buttons/icon_button';
import { BaseRow } from '../base_row/base_row';
import { Logo } from '../base_row/logo';
import { conditionText } from './condition_text';

// Adds `fromNow` to dayjs. `timeAgo` fails without it.
dayjs.extend(relativeTime);

type Props = {
  /** Symbol of the instrument, such as "BTCCAD". */
  abbreviation: string;
  /** Label of the alert's condition. */
  textKey: AnyText;
  /**
   * Decides whether `value` is written as a percentage or as a price.
   */
  conditionType: PriceMovementConditionType;
  /**
   * Threshold of the condition. The value 5 is shown as "5.00%" for a type in percent and as
   * "$5.00" for the others.
   */
  value: number;
  /**
   * Creation time, in a form that `Date.parse` can read, such as ISO 8601.
   */
  date: string;
  /** True while the alert waits for its condition. The user can edit only active alerts. */
  active: boolean;
  last?: boolean;
  id: string;
  /**
   * Not called while the alert is inactive, because the row is then disabled.
   */
  onPress: () => void;
  remove: (id: string) => void;
};

export const AlertItem = memo(function AlertItem(props: Props) {
  const { abbreviation, textKey, conditionType, value, date, active, last, id, onPress, remove } = props;
  const [product, currency] = OmsService.getInstrumentProducts(abbreviation);
  const condition = conditionText(i18n.t(textKey), conditionType, value);
  // A missing currency counts as CAD. This also guarantees that `currency` exists where the title
  // reads its symbol.
  const isInCad = !currency || currency.symbol === 'CAD';
  const created = `${i18n.t('alerts:created')} ${orDash(date, timeAgo)}`;
  // Names the product in the logo's label and in the remove button's label. Without a logo, the
  // subtitle starts with the abbreviation instead, so that the instrument can still be recognised.
  const asset = product?.fullName ?? abbreviation;
  return (
    <View style={[styles.card, last && styles.last]}>
      <BaseRow
        activeOpacity={0.8}
        disabled={!active}
        onPress={onPress}
        icon={<Logo uri={product?.iconMobile} name={asset} />}
        title={isInCad ? condition : i18n.t('alerts:in_currency', { condition, currency: currency.symbol })}
        subtitle={(product?.iconMobile ? created : `${abbreviation}, ${created}`).toUpperCase()}
        style={[styles.alert, !active && styles.faded]}
        titleStyle={styles.title}
        noteStyle={styles.created}
      />
      <IconButton
        label={phrase(i18n.t('spoken:remove_alert', { asset }))}
        type="ant"
        name="close"
        box={30}
        onPress={() => remove(id)}
      />
    </View>
  );
});

/**
 * Describes how long ago an alert was created. If the phone's clock is behind the exchange's clock, this time can be in
 * the future. It is then shown as the current time.
 */
const timeAgo = (date: string) => dayjs(Math.min(Date.parse(date), Date.now())).fromNow();

/**
 * `faded` applies to the row and not to the card, so the remove button of an inactive alert keeps
 * its full opacity.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleHeight(64),
    marginBottom: scaleHeight(8),
    paddingRight: scaleWidth(12),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.08,
    shadowRadius: 2,
    elevation: 1,
  },
  last: { marginBottom: scaleHeight(120) },
  alert: { flex: 1, paddingHorizontal: scaleWidth(12), paddingVertical: scaleHeight(10) },
  faded: { opacity: 0.4 },
  title: TEXT.label,
  created: { color: INK.quiet, fontFamily: FONTS.MEDIUM },
});
