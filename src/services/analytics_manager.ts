import { MAIN_CONFIG } from '@/config/main_config';
import { analytics } from '@/platform/analytics';
import { attribution } from '@/platform/attribution';

export enum AnalyticsEventAction {
  SignUp = 'sign_up',
  SignIn = 'sign_in',
  SignOut = 'sign_out',
}

const isOn = () => MAIN_CONFIG.ENV === 'prod';

/** Reports usage to the analytics and attribution services, in production builds only. */
export const AnalyticsManager = {
  init() {
    if (isOn()) attribution.start(MAIN_CONFIG.SINGULAR_API_KEY, MAIN_CONFIG.SINGULAR_SECRET);
  },

  setEvent(name: string) {
    if (!isOn()) return;
    attribution.event(name);
    void analytics.event(name);
  },

  setScreen(route: string) {
    if (!isOn()) return;
    attribution.event(route);
    void analytics.screen(route);
  },

  setUserId(id: string) {
    if (!isOn()) return;
    attribution.setUser(id);
    void analytics.setUser(id);
  },

  login() {
    AnalyticsManager.setEvent(AnalyticsEventAction.SignIn);
  },

  logout() {
    if (!isOn()) return;
    attribution.event(AnalyticsEventAction.SignOut);
    attribution.setUser(null);
    void analytics.setUser(null);
    void analytics.event(AnalyticsEventAction.SignOut);
  },
};
