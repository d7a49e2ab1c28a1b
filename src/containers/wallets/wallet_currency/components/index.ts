export { Deposits, Trades, Transactions, Withdrawals } from '../activity/lists';
export { AnimatedHeader } from './animated_header';
export { BalanceHeader } from './balance_header/balance_header';
export { Footer } from './footer';
export { FooterFiat } from './footer_fiat';
export { PriceHeader } from './price_header/price_header';
export { WalletHeader as Header } from './wallet_header';
