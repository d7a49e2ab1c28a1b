/*
 * Lists the networks of one asset as rows below its logo, its name and a description. Providers
 * marked `disabled` are left out, while `suspended` ones stay visible but can't be chosen. For
 * each row, `feeLine` builds the fee text from the provider, the symbol and the last price, and a
 * tap sends the row's `accountProviderId` to the caller. No state is kept here, so the fees follow
 * `lastTrade` whenever the parent renders again.
 */
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { cardStyles } from '@/components/overlays/card_styles';
import { CentredModal } from '@/components/overlays/centred_modal';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { ProviderConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase } from '@/translations';
import type { BigNumber } from '@/utils/decimal';
import { feeLine } from './fee_line';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** URL of the product's logo. */
  icon: string;
  /**
   * Stands in front of the translated network text to form the heading.
   */
  assetName: string;
  /**
   * `feeLine` finds the product by this symbol to format the fee. A fee of 0.0005 at a `lastTrade`
   * of 80,000, for example, is worth 40 CAD.
   */
  symbol: string;
  /**
   * Rows keep the order of this list. Each `accountProviderId` must be unique, because it is the
   * key of its row.
   */
  providers: readonly ProviderConfig[];
  /** Called with the `accountProviderId` of the chosen network. This function must also hide the sheet. */
  onPress: (accountProviderId: number) => void;
  /** Price of the product in CAD. Without it, no fees are shown. */
  lastTrade?: BigNumber.Value;
};

/** Asks for the network through which an asset is deposited or withdrawn. */
export const ChoosingProviderModal = ({
  isVisible,
  hide,
  icon,
  assetName,
  symbol,
  providers,
  onPress,
  lastTrade,
}: Props) => (
  <CentredModal isVisible={isVisible} hide={hide} name="wallet:providers.network" style={styles.card}>
    <BaseText accessibilityRole="header" textKey="wallet:providers.network" style={styles.title} />
    <ScrollView contentContainerStyle={styles.content}>
      <Image source={{ uri: icon }} style={styles.icon} />
      <BaseText
        textKey={phrase(`${assetName} ${i18n.t('wallet:providers.network')}`)}
        style={styles.heading}
      />
      <BaseText textKey="wallet:providers.description" style={styles.warning} />
      {providers
        .filter(({ disabled }) => !disabled)
        .map((provider) => (
          <Provider
            key={provider.accountProviderId}
            provider={provider}
            fee={feeLine(provider, symbol, lastTrade)}
            onPress={onPress}
          />
        ))}
    </ScrollView>
  </CentredModal>
);

/**
 * The parent computes `fee`, so a row needs neither the symbol nor the price. An empty string
 * means that there is no fee to show.
 */
type ProviderProps = Pick<Props, 'onPress'> & { provider: ProviderConfig; fee: string };

/**
 * A suspended network can't be pressed, and a notice replaces its arrow. Only the network's texts
 * fade, so the notice keeps its full colour. An empty `fee` adds no text element, which also
 * avoids a gap under the network's name.
 */
const Provider = ({ provider, fee, onPress }: ProviderProps) => {
  // `disabled` needs no check here, because such providers are filtered out before rows are made.
  const { accountProviderId, network, suspended } = provider;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      disabled={suspended}
      onPress={() => onPress(accountProviderId)}
      style={styles.row}
    >
      <View style={[styles.texts, suspended && styles.faded]}>
        <BaseText style={styles.network}>{network}</BaseText>
        {fee ? <BaseText style={styles.fee}>{fee}</BaseText> : null}
      </View>
      {suspended ? (
        <BaseText textKey="wallet:providers.suspended" style={styles.suspended} />
      ) : (
        <Icons type="ant" name="arrowright" size={18} color={COLORS.CADET_BLUE} />
      )}
    </TouchableOpacity>
  );
};

/**
 * `texts` takes all the free width of a row, which pushes the arrow or the notice to the right
 * edge.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: scaleHeight(20) },
  title: { ...cardStyles.centredTitle, marginHorizontal: scaleWidth(52) },
  content: { paddingTop: scaleHeight(20), paddingHorizontal: scaleWidth(16) },
  icon: { alignSelf: 'center', width: scaleHeight(60), height: scaleHeight(60) },
  heading: {
    ...TEXT.title,
    marginTop: scaleHeight(14),
    textAlign: 'center',
  },
  warning: {
    ...TEXT.detail,
    marginTop: scaleHeight(8),
    marginBottom: scaleHeight(16),
    textAlign: 'center',
    color: INK.quiet,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleHeight(64),
    marginTop: scaleHeight(8),
    paddingHorizontal: scaleWidth(16),
    paddingVertical: scaleHeight(10),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.CATSKILL,
  },
  texts: { flex: 1, gap: scaleHeight(4), marginRight: scaleWidth(10) },
  faded: { opacity: 0.5 },
  network: { ...TEXT.row, fontFamily: FONTS.SEMI },
  fee: { color: INK.quiet },
  suspended: { textAlign: 'right', color: INK.fall, fontFamily: FONTS.MEDIUM },
});
