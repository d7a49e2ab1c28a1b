import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/**
 * Makes `navigate` return to a route that is already open, with its state and input. By default, the navigation library
 * would open the route a second time. To do this on purpose, use `push`.
 */
export const returnToRoute = <State extends NavigationState, Action extends NavigationAction>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const { type, payload } = action as NavigationAction & { payload?: { name?: string } };
    const isOpen = type === 'NAVIGATE' && state.routes.some((route) => route.name === payload?.name);
    const step = isOpen ? { ...action, payload: { ...payload, pop: true, merge: true } } : action;
    return original.getStateForAction(state, step, options);
  },
});
