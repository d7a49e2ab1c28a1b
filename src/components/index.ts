// For screens. Members of the kit import each other's files.
export { Accordion } from './accordion/accordion';
export { FocusSimpleChart } from './charts/focus_simple_chart/focus_simple_chart';
export { PortfolioChart } from './charts/portfolio_chart/portfolio_chart';
export { CheckBox } from './checkboxes/check_box';
export { CheckBoxDark } from './checkboxes/check_box_dark';
export { RoundCheckBox } from './checkboxes/round_check_box';
export { ChoosingItem } from './choosing_item/choosing_item';
export { GradientIcon } from './gradient_icon/gradient_icon';
export { Icons } from './icons/icons';
export { BaseInput } from './inputs/base_input';
export { MarketDrawer } from './market_drawer/market_drawer';
export { BaseText } from './text/base_text';
export { NumberText } from './text/number_text';
export { ConvertTimer } from './timers/convert_timer';
export { Timer } from './timers/timer';
export { UnderMaintenance } from './under_maintenance/under_maintenance';
