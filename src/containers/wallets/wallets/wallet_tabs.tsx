import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { COLORS } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import type { WalletTab } from './get_wallets';

type Props = {
  tab: WalletTab;
  setTab: (tab: WalletTab) => void;
  hasFavourites: boolean;
  search: string;
  setSearch: (search: string) => void;
};

/** The tabs, or the search field in their place. A search is over when the keyboard goes. */
export function WalletTabs({ tab, setTab, hasFavourites, search, setSearch }: Props) {
  const [isSearching, setIsSearching] = useState(false);

  const end = () => {
    setIsSearching(false);
    setSearch('');
  };
  const keyboardGone = useLatest(end);
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => keyboardGone());
    return () => subscription.remove();
  }, []);

  const corner = (name: 'search' | 'x', label: string, onPress: () => void) => (
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.corner}
    >
      <Icons type="feather" name={name} size={20} color={COLORS.WATERLOO} />
    </TouchableOpacity>
  );

  if (isSearching) {
    return (
      <View style={styles.bar}>
        <BaseInput
          autoFocus
          accessibilityLabel={i18n.t('spoken:search')}
          autoComplete="off"
          autoCorrect={false}
          onChangeText={setSearch}
          onSubmitEditing={end}
          placeholder=""
          returnKeyType="done"
          value={search}
          wrapperStyle={styles.field}
        />
        {corner('x', i18n.t('common:close'), end)}
      </View>
    );
  }
  return (
    <View style={styles.bar}>
      <BaseTopTabs
        withoutUnderline
        tabs={[hasFavourites ? 'wallets:favourites' : '', 'wallets:crypto', 'wallets:fiat']}
        activeTabIndex={tab}
        setActiveTab={setTab}
      />
      {corner('search', i18n.t('spoken:search'), () => setIsSearching(true))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleHeight(50),
    marginBottom: scaleHeight(10),
    paddingHorizontal: scaleWidth(4),
  },
  field: { width: undefined, flex: 1, marginLeft: scaleWidth(16), marginRight: 52 },
  corner: {
    position: 'absolute',
    right: scaleWidth(8),
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
