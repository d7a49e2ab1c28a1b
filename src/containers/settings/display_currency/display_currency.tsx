export { Unbuilt as DisplayCurrency } from '@/containers/unbuilt/unbuilt';
