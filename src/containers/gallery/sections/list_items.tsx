/*
 * Renders the list items for markets, settings, accounts, alerts, contacts, banks and assets on a
 * light background. Markets and contacts are built once from the instruments and products in
 * OmsService, so their ids exist there, while amounts and names are made up. Local state covers
 * the chosen alert condition and the questionnaire answer; most other handlers do nothing.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PriceMovementConditionType } from '@/api/enums/price_alerts';
import { CONDITION_TYPES } from '@/components/list_items/alert_item/condition_types';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { MarketRow } from '@/services/market_row';
import { OmsService } from '@/services/oms_service';
import { phrase } from '@/translations';
import {
  Account,
  AlertConditionItem,
  AlertItem,
  AssetItem,
  BankItem,
  ContactItem,
  CopyField,
  Currency,
  Market,
  NotificationSettingsItem,
  NotificationSwitcher,
  NumberCode,
  PersonalInfoBox,
  QuestionnaireItem,
  SettingsOption,
  WithdrawMethod,
} from '../library/list_items';

const doNothing = () => undefined;

/**
 * Gives at most four rows, one for each entry in the list of changes. The cubic divisor (1, 2, 9,
 * 28) spreads the prices from 128,450.5 down to about 4,587.52, to show numbers of different
 * lengths. Only the first row is a favourite, which agrees with the favorites prop below. Each
 * chart is a sine shifted by the index on a rising line: over 40 points the first climbs 39 / 9,
 * about 4.3.
 */
const markets = (): MarketRow[] =>
  OmsService.instrumentsArray.slice(0, 4).map(({ instrumentId }, i) => ({
    instrumentId,
    price: 128_450.5 / (i * i * i + 1),
    priceChangePercent24H: [2.345, -1.5, 0, 1234.5][i] ?? 0,
    rolling24HrVolume: 1,
    sessionHigh: 1,
    sessionLow: 1,
    isFavorite: i === 0,
    weeklyChartData: Array.from({ length: 40 }, (_, x) => Math.sin(x / 5 + i) + x / (i + 9)),
  }));

/**
 * Common props of both alerts. The const assertion keeps textKey a literal instead of widening it
 * to string.
 */
const alert = {
  textKey: 'alerts:price_less_than',
  conditionType: PriceMovementConditionType.PriceLessThan,
  remove: doNothing,
} as const;

/**
 * Keeps products that have a withdrawal network and uses the first network of each. Returning an
 * empty array makes flatMap drop a product, so one callback both filters and maps. The slice must
 * come last: if the first of five products has no network, the result is the second, third and
 * fourth, whereas cutting first would leave only two.
 */
const contacts = () =>
  OmsService.productsArray
    .flatMap(({ productId, withdrawConfigs: [network] }) =>
      network ? [{ productId, accountProviderId: network.accountProviderId }] : [],
    )
    .slice(0, 3);

/**
 * Matched to the contacts by position, like the names in the markup. There are three because
 * contacts returns at most three entries.
 */
const STATUSES = ['NON_WHITELISTED', 'AWAITING_FIRST_WITHDRAWAL', 'WHITELISTED'] as const;
/**
 * The ids are what the questionnaire reports back, so the initial answer must be one of them for
 * an option to start as chosen.
 */
const OPTIONS = [
  { _id: 'a', text: 'Less than a year: I am new to this' },
  { _id: 'b', text: 'More than a year' },
];

/** List items of screens with a light background. */
export function ListItemsSection() {
  // Passing the function defers the work to the first render, when OmsService is read. Later
  // renders reuse the same rows, and instruments that arrive afterwards do not appear until the
  // section is mounted again.
  const [rows] = useState(markets);
  const [book] = useState(contacts);
  // Holds the id of an option, not its position; onPress receives it as its second argument.
  const [answer, setAnswer] = useState('a');
  // Holds a position among the four conditions shown. An item is active when its index equals this
  // number, so exactly one is active at a time.
  const [condition, setCondition] = useState(0);
  // 86,400,000 ms is 24 hours. It is worked out on each render, so the alerts stay one day old
  // however long the app has been running.
  const yesterday = new Date(Date.now() - 86_400_000).toISOString();
  return (
    <View style={styles.section}>
      <View>
        {rows.map((row, index) => (
          <Market
            key={row.instrumentId}
            favorites={rows.slice(0, 1).map(({ instrumentId }) => instrumentId)}
            index={index}
            marketMobile={row}
            query=""
            setInstrumentAsFavorite={doNothing}
          />
        ))}
      </View>
      <View>
        <SettingsOption icon="settings" onPress={doNothing} textKey="settings:invite" value="CAD" />
        <SettingsOption defaultValueSwitcher icon="finger_settings" textKey="settings:biometric" />
        <SettingsOption disabled icon="notif" textKey="settings:alerts" />
        <SettingsOption icon="signout" logoutMode onPress={doNothing} textKey={phrase('Log out')} />
        <NotificationSettingsItem
          subtitle={phrase('When a login from a new device takes place')}
          title={phrase('New device')}
        />
        <NotificationSwitcher disabled textKey={phrase('SMS')} />
      </View>
      <View>
        <Account isChecked onPress={doNothing} title="Main account" />
        <Currency currency="CAD" isChecked title="Canadian dollar" />
        <NumberCode code="+1 684" onPress={doNothing} title="American Samoa" />
      </View>
      <View>
        <AlertItem
          {...alert}
          abbreviation="BTCCAD"
          active
          date={yesterday}
          id="1"
          onPress={doNothing}
          value={50000}
        />
        <AlertItem
          {...alert}
          abbreviation="GONECAD"
          active={false}
          date={yesterday}
          id="2"
          onPress={doNothing}
          value={0.0025}
        />
        <ScrollView horizontal>
          {CONDITION_TYPES.slice(0, 4).map(({ textKey }, index) => (
            <AlertConditionItem
              key={textKey}
              active={index === condition}
              index={index}
              onPress={setCondition}
              text={textKey}
            />
          ))}
        </ScrollView>
      </View>
      <View>
        {book.map((contact, i) => (
          <ContactItem
            key={contact.productId}
            {...contact}
            address="bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq"
            favourite={i === 0}
            isLast={i === 2}
            name={['Ana', 'Grandmother in Saskatoon', 'Vault'][i] ?? ''}
            onPress={doNothing}
            whitelistedStatus={STATUSES[i]}
          />
        ))}
      </View>
      <View style={styles.row}>
        <WithdrawMethod
          active
          description="No limits"
          image="interact"
          leftMarginResize
          subtitle="0-30 minutes"
          text={phrase('Interac\ne-Transfer')}
        />
        <WithdrawMethod description="No limits" image="wire" last subtitle="1-2 days" />
      </View>
      <View>
        <BankItem accountNumber="0012345678" active bankCode="001" description="Savings" />
        <BankItem accountNumber="98" bankCode="999" description="A joint account with a long name" />
      </View>
      <View>
        {book.map(({ productId }) => (
          <AssetItem
            key={productId}
            Amount={1.5}
            Hold={0.5}
            onPress={doNothing}
            ProductId={productId}
            query=""
          />
        ))}
      </View>
      <View>
        <CopyField
          label={phrase('Address')}
          placeholder="bc1qar0srrr7..gtzzwf5mdq"
          value="bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq"
        />
        <CopyField
          copyDisabled
          errorMessage="send_receive:suspended_network_error"
          label={phrase('Network')}
          value="Bitcoin"
        />
      </View>
      <QuestionnaireItem
        _id="q"
        activeOptionId={answer}
        index={0}
        onPress={(_, option) => setAnswer(option)}
        options={OPTIONS}
        text="For how long have you traded crypto-assets?"
      />
      <PersonalInfoBox
        isRequired
        label={phrase('Personal details')}
        light
        onPress={doNothing}
        rows={[
          [phrase('First name'), 'Ana'],
          [phrase('Address'), '1200 Rue de la Montagne, Montréal, Québec'],
        ]}
      />
    </View>
  );
}

/**
 * The padding surrounds the whole section, so the items need no outer margin here; row places the
 * two withdrawal methods side by side.
 */
const styles = StyleSheet.create({
  section: { gap: scaleHeight(30), padding: scaleWidth(16), backgroundColor: COLORS.WHITE_LILAC },
  row: { flexDirection: 'row' },
});
