import {
  type StackCardInterpolationProps,
  type StackNavigationOptions,
  TransitionPresets,
} from '@react-navigation/stack';
import { useReducedMotion } from 'react-native-reanimated';
import { COLORS, SIZES } from '@/config/theme';
import { platformOS } from '@/platform/os';

export const hiddenHeader: StackNavigationOptions = { headerShown: false };

/** Distance in points by which the transition preset of the navigation library moves a modal page down. */
const PRESET_GAP = 10;

function raiseCard(props: StackCardInterpolationProps) {
  const { cardStyle, ...look } = TransitionPresets.ModalPresentationIOS.cardStyleInterpolator(props);
  const marginTop = props.index ? SIZES.CARD_TOP - PRESET_GAP : 0;
  return { ...look, cardStyle: { ...cardStyle, marginTop } };
}
/**
 * The navigation library keeps the page below a modal page visible only if the transition function is named
 * "forModalPresentationIOS".
 */
Object.defineProperty(raiseCard, 'name', { value: 'forModalPresentationIOS' });

/** Transition of modal pages. They slide up over the page below, which moves back. Swiping down closes them. */
export const modalCards: StackNavigationOptions = {
  ...hiddenHeader,
  ...TransitionPresets.ModalPresentationIOS,
  cardStyleInterpolator: raiseCard,
  presentation: 'modal',
  gestureEnabled: true,
  cardOverlayEnabled: true,
};

/** Limits pages to the height of the browser window. Otherwise, they would grow beyond it instead of scrolling. */
const cardStyle = { flex: 1 };

export const pages: StackNavigationOptions = {
  ...hiddenHeader,
  cardStyle,
  ...(platformOS.isIOS ? TransitionPresets.SlideFromRightIOS : TransitionPresets.DefaultTransition),
  gestureEnabled: true,
  cardOverlayEnabled: true,
};

/** Transition without a shadow, for the pages that signed-out users see. */
export const defaultNavigationOptions: StackNavigationOptions = {
  ...hiddenHeader,
  cardStyle: { ...cardStyle, backgroundColor: COLORS.WHITE, elevation: 0, shadowOpacity: 0 },
};

/** Returns the options without animations if the phone is set to reduce motion. */
export function useTransitions(options: StackNavigationOptions): StackNavigationOptions {
  return useReducedMotion() ? { ...options, animation: 'none' } : options;
}
