import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { Spinner } from '@/components/spinner';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import type { AddressDraft } from './address_record';
import { Suggestions } from './suggestions';
import { useAddressSearch } from './use_address_search';

type Props = PropsWithChildren<{
  label?: AnyText;
  address: AddressDraft;
  setAddress: (address: AddressDraft) => void;
  /** Two-letter codes of the countries to search. If undefined, the search includes all countries. */
  countries?: readonly string[];
  /** True for dark backgrounds. The text is then light. */
  isOnDark?: boolean;
  /** True to show a search button beside the field, instead of a location pin. */
  hasButton?: boolean;
}>;

/** Search field for addresses. Its suggestions cover the children, which are shown below the field. */
export function AddressSearch({
  label,
  address,
  setAddress,
  countries,
  isOnDark,
  hasButton,
  children,
}: Props) {
  const { field, query, type, pick, isBusy, suggestions, retry, isPostponed, showPostponed } =
    useAddressSearch(address, setAddress, countries);
  const clear = () => {
    type('');
    field.current?.focus();
  };
  return (
    <>
      <View style={styles.search}>
        {hasButton ? (
          <IconButton
            label="spoken:search"
            type="fontAwesome"
            name="search"
            color={COLORS.CORNFLOWER_BLUE}
            onPress={() => field.current?.focus()}
          />
        ) : (
          <Icons type="material" name="location-on" size={22} color={COLORS.CORNFLOWER_BLUE} />
        )}
        <View style={styles.field}>
          <BaseInput
            accessibilityLabel={i18n.t(label ?? 'spoken:search')}
            refProp={field}
            label={label}
            placeholder="verify_identity:address_step.start_typing"
            value={query}
            onChangeText={type}
            onFocus={showPostponed}
            autoComplete="off"
            autoCorrect={false}
            returnKeyType="search"
            isOnDark={isOnDark}
          />
        </View>
        {isBusy ? <Spinner size="small" color={COLORS.CORNFLOWER_BLUE} /> : null}
        {query && !isBusy ? (
          <IconButton
            label="spoken:clear"
            type="ant"
            name="close"
            color={COLORS.CADET_BLUE}
            onPress={clear}
          />
        ) : null}
      </View>
      <View style={styles.below}>
        {/* While the details of the chosen address are loading, ignore taps on the fields that they will replace. */}
        <View pointerEvents={isBusy && suggestions ? 'none' : 'auto'}>{children}</View>
        {isPostponed ? null : <Suggestions suggestions={suggestions} retry={retry} pick={pick} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8), minHeight: scaleHeight(44) },
  field: { flex: 1 },
  below: { zIndex: 1 },
});
