import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { Spinner } from '@/components/spinner';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { DarkPage } from '../page/dark_page';

/** Loading page, shown until the app knows which verification step comes next. The user can close the page. */
export const Waiting = ({ leave }: { leave: () => void }) => (
  <DarkPage>
    <IconButton
      label="common:close"
      name="close"
      size={12}
      box={30}
      color={COLORS.WHITE}
      background={COLORS.RHINO}
      onPress={leave}
      style={styles.cross}
    />
    <Spinner style={styles.spinner} />
  </DarkPage>
);

const styles = StyleSheet.create({
  // The close button has the same position as on the verification steps.
  cross: { alignSelf: 'flex-end', marginTop: scaleHeight(20), marginRight: scaleWidth(8) },
  spinner: { flex: 1 },
});
