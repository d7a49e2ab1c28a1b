export { Unbuilt as AdvancedTrading } from '@/containers/unbuilt/unbuilt';
