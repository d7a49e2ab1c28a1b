import {
  type StackCardInterpolationProps,
  type StackNavigationOptions,
  TransitionPresets,
} from '@react-navigation/stack';
import { useReducedMotion } from 'react-native-reanimated';
import { COLORS, SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';

/** No screen shows the navigator's header. */
export const hiddenHeader: StackNavigationOptions = { headerShown: false };

/** The preset moves a card down by so much. */
const PRESET_GAP = 10;

function raiseCard(given: StackCardInterpolationProps) {
  const { cardStyle, ...look } = TransitionPresets.ModalPresentationIOS.cardStyleInterpolator(given);
  const marginTop = given.index ? SIZES.CARD_TOP - PRESET_GAP : 0;
  return { ...look, cardStyle: { ...cardStyle, marginTop } };
}
/** By this name the navigator knows that the page below stays in sight. */
Object.defineProperty(raiseCard, 'name', { value: 'forModalPresentationIOS' });

/** A card slides up over the one below, which recedes; swiping down closes it. */
export const modalCards: StackNavigationOptions = {
  ...hiddenHeader,
  ...TransitionPresets.ModalPresentationIOS,
  cardStyleInterpolator: raiseCard,
  presentation: 'modal',
  gestureEnabled: true,
  cardOverlayEnabled: true,
};

/** In a browser a page would otherwise grow past the window instead of scrolling. */
const cardStyle = { flex: 1 };

export const pages: StackNavigationOptions = {
  ...hiddenHeader,
  cardStyle,
  ...(platformOS.isIOS ? TransitionPresets.SlideFromRightIOS : TransitionPresets.DefaultTransition),
  gestureEnabled: true,
  cardOverlayEnabled: true,
};

/** The signed-out pages lie flat. */
export const defaultNavigationOptions: StackNavigationOptions = {
  ...hiddenHeader,
  cardStyle: { ...cardStyle, backgroundColor: COLORS.WHITE, elevation: 0, shadowOpacity: 0 },
};

/** Screens come without a movement on a phone that is set to less of it. */
export function useTransitions(options: StackNavigationOptions): StackNavigationOptions {
  return useReducedMotion() ? { ...options, animation: 'none' } : options;
}
