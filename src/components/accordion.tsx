import { memo, type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { COLORS, TEXT } from '@/config/theme';
import { useIsFirstFetch } from '@/listeners/use_is_first_fetch';
import { useLatest } from '@/listeners/use_latest';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { Icons } from './icons/icons';
import { BaseText } from './text/base_text';

type Props<Section> = {
  sections: readonly Section[];
  /** Renders the content directly below a section's title. This content is visible even while the section is closed. */
  renderHeader?: (section: Section, index: number, isOpen: boolean) => ReactNode;
  renderContent?: (section: Section, index: number) => ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  /** Called each time a section has opened or closed. */
  scrollContentToTop?: () => void;
};

function Sections<Section extends { title: AnyText }>({
  sections,
  renderHeader,
  renderContent,
  contentStyle,
  scrollContentToTop,
}: Props<Section>) {
  const [activeSections, setActiveSections] = useState([0]);

  const isFirst = useIsFirstFetch();
  const report = useLatest(() => {
    if (!isFirst) scrollContentToTop?.();
  });
  // Waits until the opened or closed section has been rendered, so that `scrollContentToTop` uses the new layout.
  useEffect(() => report(), [activeSections]);

  return (
    <View style={styles.list}>
      {sections.map((section, index) => {
        const isOpen = activeSections.includes(index);
        const toggle = () => {
          animateLayout();
          setActiveSections(isOpen ? [] : [index]);
        };
        return (
          <View key={section.title}>
            <TouchableOpacity
              accessibilityRole="button"
              activeOpacity={1}
              aria-expanded={isOpen}
              onPress={toggle}
              style={styles.header}
            >
              <View style={styles.titleRow}>
                <BaseText textKey={section.title} style={styles.title} />
                <View style={styles.arrowBox}>
                  <Icons type="octicons" name="triangle-down" style={isOpen && styles.up} />
                </View>
              </View>
              {renderHeader?.(section, index, isOpen)}
            </TouchableOpacity>
            {/* A closed section stays mounted, so that it keeps the user's input. */}
            <View style={[contentStyle, !isOpen && styles.closed]}>{renderContent?.(section, index)}</View>
          </View>
        );
      })}
    </View>
  );
}

/** List of collapsible sections. Only one section can be open at a time. The first one is open initially. */
export const Accordion = memo(Sections) as typeof Sections;

const styles = StyleSheet.create({
  list: { width: '100%' },
  header: { paddingVertical: scaleHeight(15) },
  titleRow: { minHeight: scaleHeight(30), justifyContent: 'center', paddingRight: scaleHeight(40) },
  title: TEXT.title,
  arrowBox: {
    position: 'absolute',
    right: 0,
    width: scaleHeight(30),
    height: scaleHeight(30),
    borderRadius: scaleHeight(6),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.CATSKILL,
  },
  up: { transform: [{ rotate: '180deg' }] },
  closed: { display: 'none' },
});
