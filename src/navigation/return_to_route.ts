import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

/**
 * `navigate` to a route that is already in the stack returns to it, with its state and with what was typed there.
 * Left to itself the library would open it a second time. `push` still does.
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
