/*
 * Shows the account's positions with a search field and reports the product id of the pressed one.
 * `useAccountData` runs the load and supplies its state, while the positions themselves are read
 * from `userStore`. While the store has no positions, the loading notice takes the place of the
 * list. Once it has some, `isGivable` filters them, and an account with only Canadian dollars gets
 * the empty notice.
 */
import { observer } from 'mobx-react-lite';
import { FlatList, StyleSheet } from 'react-native';
import { EmptyNotice } from '@/components/empty_notice';
import { SearchInput } from '@/components/inputs/search_input';
import { AssetItem } from '@/components/list_items/asset_item';
import { LoadingNotice } from '@/components/loading_notice';
import { CardPage } from '@/components/wrappers/card_page';
import { useAccountData } from '@/listeners/use_account_data';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { isGivable } from './gift_draft';

type Props = {
  /**
   * The parent holds the search text, so it is still there when the user comes back from the
   * amount step. The list isn't filtered by it here; each `AssetItem` receives it.
   */
  query: string;
  setQuery: (query: string) => void;
  back: () => void;
  choose: (productId: number) => void;
};

/** Lists the assets in the account that can be sent as a gift. */
export const AssetStep = observer(({ query, setQuery, back, choose }: Props) => {
  const { accountPositions, loadPositions } = useStores().userStore;
  const { problem, isLoading, reload } = useAccountData(loadPositions);
  return (
    <CardPage withoutScroll title="gifts:choose_asset" back={back}>
      <SearchInput placeholder="markets:search_placeholder" query={query} setQuery={setQuery} />
      {accountPositions.length ? (
        <FlatList
          data={accountPositions.filter(isGivable)}
          keyExtractor={({ ProductId }) => String(ProductId)}
          renderItem={({ item }) => (
            <AssetItem
              ProductId={item.ProductId}
              Amount={item.Amount}
              Hold={item.Hold}
              query={query}
              onPress={choose}
            />
          )}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={<EmptyNotice textKey="gifts:empty" />}
          contentContainerStyle={styles.list}
        />
      ) : (
        <LoadingNotice problem={problem} isLoading={isLoading} reload={reload} />
      )}
    </CardPage>
  );
});

/**
 * The bottom padding lets the last row scroll clear of the system bar.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: scaleWidth(16), paddingBottom: aboveSystemBar(scaleHeight(30)) },
});
