/*
 * Shows the cards side by side in a scrolling row that acts as a group of radio buttons. The
 * parent holds the choice as a file name, and a press only reports the new name.
 */
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { TickBadge } from '@/components/list_items/base_row/tick_badge';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { CardPicture } from './card_picture';

/**
 * The names in `templates` must differ, because they serve as React keys and decide which card is
 * marked. With an empty `chosen`, no named card is marked.
 */
type Props = { templates: readonly string[]; chosen: string; onChoose: (template: string) => void };

/** Row with the gift cards for an occasion. */
export const CardChoice = ({ templates, chosen, onChoose }: Props) => (
  <ScrollView
    horizontal
    accessibilityRole="radiogroup"
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={styles.cards}
  >
    {templates.map((template, index) => {
      const isChosen = template === chosen;
      return (
        <TouchableOpacity
          key={template}
          accessibilityLabel={i18n.t('gifts:card', { number: index + 1 })}
          accessibilityRole="radio"
          activeOpacity={0.8}
          aria-checked={isChosen}
          onPress={() => onChoose(template)}
          style={[styles.card, isChosen && styles.chosen]}
        >
          <CardPicture template={template} style={styles.picture} />
          {isChosen ? (
            <View style={styles.tick}>
              <TickBadge />
            </View>
          ) : null}
        </TouchableOpacity>
      );
    })}
  </ScrollView>
);

/**
 * The row's negative margin cancels the page's side padding, so that cards scroll up to the screen
 * edges. The same amount of padding inside puts the first card back in line with the page.
 */
const MARGIN = scaleWidth(20);

/**
 * Each card has a border of the same width, transparent until it is chosen, so that choosing a
 * card doesn't change its size or move its neighbors.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: -MARGIN },
  cards: { gap: scaleWidth(12), paddingHorizontal: MARGIN },
  card: { padding: 3, borderWidth: 2, borderColor: COLORS.TRANSPARENT, borderRadius: scaleHeight(14) },
  chosen: { borderColor: COLORS.PICTON_BLUE },
  picture: { width: scaleWidth(200), height: scaleWidth(150), borderRadius: scaleHeight(10) },
  tick: {
    position: 'absolute',
    top: scaleHeight(12),
    right: scaleHeight(12),
    borderRadius: scaleHeight(4),
    backgroundColor: COLORS.WHITE,
  },
});
