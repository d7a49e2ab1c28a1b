export { Unbuilt as Alerts } from '@/containers/unbuilt/unbuilt';
