export { Unbuilt as RecurringPurchase } from '@/containers/unbuilt/unbuilt';
