import { StyleSheet } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { Spinner } from '@/components/spinner/spinner';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { DarkPage } from '../page/dark_page';

/** Before it is known what is due there is nothing to ask, and still the way out. */
export const Waiting = ({ leave }: { leave: () => void }) => (
  <DarkPage>
    <IconButton
      label="common:close"
      name="close"
      size={12}
      box={30}
      color={COLORS.WHITE}
      ground={COLORS.RHINO}
      onPress={leave}
      style={styles.cross}
    />
    <Spinner style={styles.spinner} />
  </DarkPage>
);

const styles = StyleSheet.create({
  cross: { alignSelf: 'flex-end', marginTop: scaleHeight(20), marginRight: scaleWidth(8) }, // where the steps have it
  spinner: { flex: 1 },
});
