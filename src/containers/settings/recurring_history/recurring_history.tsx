export { Unbuilt as RecurringHistory } from '@/containers/unbuilt/unbuilt';
