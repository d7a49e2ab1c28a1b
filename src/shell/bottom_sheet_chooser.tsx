import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoosingItem } from '@/components/choosing_item';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { touchGuard } from '@/platform/touch_guard';
import { useStores } from '@/stores/context';

const sheetHeight = (rows: number) => scaleHeight(115) + rows * scaleHeight(68) + SIZES.NAVIGATION_BAR;

/** Sheet for choosing one of several options. The whole app shares it: `utilsStore.setChooserData` opens it. */
export const BottomSheetChooser = observer(() => {
  const { utilsStore } = useStores();
  const { chooserData } = utilsStore;
  const { data, title, isDark, hideCloseButton, onCloseChooserCallback } = chooserData;

  // If an option opens the next chooser, the new options appear in the same sheet. Ignore taps until the user has
  // paused. Otherwise, a user who taps repeatedly could choose a new option by accident.
  useLayoutEffect(touchGuard.protectNewContent, [chooserData]);

  /**
   * Closes the sheet and returns true. A second call does nothing and returns false, so that a double tap doesn't close
   * the next chooser, too.
   */
  const close = () => {
    if (utilsStore.chooserData !== chooserData) return false;
    onCloseChooserCallback?.();
    if (utilsStore.chooserData === chooserData) utilsStore.setChooserData({ data: [] });
    return true;
  };

  return (
    <Sheet
      isVisible={data.length > 0}
      hide={close}
      onBack={keepOpen}
      name={title || 'spoken:choices'}
      hasClose={!hideCloseButton}
      height={sheetHeight(data.length)}
      backdrop={COLORS.EBONY_08}
      backdropEnterMs={0}
      style={isDark && styles.darkSheet}
      barStyle={[styles.bar, isDark && styles.darkBar]}
    >
      {title || !hideCloseButton ? (
        <View style={styles.header}>
          {title ? (
            <BaseText
              accessibilityRole="header"
              textKey={title}
              style={[styles.title, isDark && styles.darkTitle]}
            />
          ) : null}
          {hideCloseButton ? null : (
            <CloseButton onPress={close} isDark={isDark} size={20} style={styles.close} />
          )}
        </View>
      ) : null}
      <FittingScroll contentContainerStyle={styles.rows}>
        {data.map((row) => (
          <ChoosingItem
            key={row.title}
            isDark={isDark}
            {...row}
            onPress={() => {
              if (close()) row.onPress();
            }}
          />
        ))}
      </FittingScroll>
    </Sheet>
  );
});

/** Handler for Android's back button that does nothing, so that the sheet stays open. */
const keepOpen = () => undefined;

const styles = StyleSheet.create({
  darkSheet: { backgroundColor: COLORS.PORT },
  bar: { width: scaleWidth(120), marginBottom: scaleHeight(6), backgroundColor: COLORS.RHINO },
  darkBar: { backgroundColor: COLORS.RHINO_LIGHT },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scaleHeight(30),
    marginHorizontal: scaleWidth(16),
  },
  title: {
    ...TEXT.title,
    fontFamily: FONTS.MEDIUM,
    flex: 1,
    color: COLORS.RHINO,
  },
  close: { marginLeft: 'auto' },
  darkTitle: { color: COLORS.WHITE },
  rows: { paddingTop: scaleHeight(22), paddingHorizontal: scaleWidth(16) },
});
