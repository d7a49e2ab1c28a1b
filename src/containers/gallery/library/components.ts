// For screens. Members of the kit import each other's files.
export { Accordion } from '@/components/accordion/accordion';
export { AdvancedChart } from '@/components/charts/advanced_chart/advanced_chart';
export { FocusSimpleChart } from '@/components/charts/focus_simple_chart/focus_simple_chart';
export { PortfolioChart } from '@/components/charts/portfolio_chart/portfolio_chart';
export { CheckBox } from '@/components/checkboxes/check_box';
export { CheckBoxDark } from '@/components/checkboxes/check_box_dark';
export { RoundCheckBox } from '@/components/checkboxes/round_check_box';
export { ChoosingItem } from '@/components/choosing_item/choosing_item';
export { GradientIcon } from '@/components/gradient_icon/gradient_icon';
export { Icons } from '@/components/icons/icons';
export { BaseInput } from '@/components/inputs/base_input';
export { BaseText } from '@/components/text/base_text';
export { NumberText } from '@/components/text/number_text';
export { ConvertTimer } from '@/components/timers/convert_timer';
export { Timer } from '@/components/timers/timer';
export { UnderMaintenance } from '@/components/under_maintenance/under_maintenance';
export { MarketDrawer } from '@/containers/markets/market_drawer/market_drawer';
